import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

/**
 * Goes around buttons inside something pressable: on phones a disabled one lets its presses through,
 * and they would reach what lies around it.
 */
export function PressShield(props: Pick<PressableProps, 'children' | 'style'>) {
  return <Pressable {...props} accessible={false} tabIndex={-1} onPress={ignore} />;
}

function ignore() {}
