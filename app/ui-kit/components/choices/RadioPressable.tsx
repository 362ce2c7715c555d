import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

type Props = PressableProps & { checked: boolean };

/** A pressable area that is one of several to choose from. */
export function RadioPressable({ checked, ...props }: Props) {
  return (
    <Pressable accessibilityRole="radio" aria-checked={checked} {...spaceBarPresses} {...props} />
  );
}
