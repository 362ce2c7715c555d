import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

/**
 * Wraps buttons inside something pressable. On phones a press on a disabled button would otherwise
 * reach what is around it.
 */
export function PressShield(props: Pick<PressableProps, 'children' | 'style'>) {
  return <Pressable {...props} accessible={false} tabIndex={-1} onPress={ignore} />;
}

function ignore() {}
