import { localizeString } from '#/core/texts/localizeString';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

/** The area around a cross that closes what it stands on. */
export function ClosePressable(props: PressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('basket.close')}
      hitSlop={8}
      {...props}
    />
  );
}
