import { ChoiceMark } from '#/ui-kit/components/choices/ChoiceMark';
import type { PressableProps } from '#/ui-kit/components/layout/Pressable';
import { ChoiceLabel } from '#/ui-kit/galleryOnly/inputs/ChoiceLabel';
import { ChoicePressable } from '#/ui-kit/galleryOnly/inputs/ChoicePressable';
import { colors, type ColorName } from '#/ui-kit/theme/theme';

type Props = PressableProps & { label?: string; checked?: boolean; colorName?: ColorName };

/** A check box with its label. */
export function CheckboxInput({
  label,
  checked = false,
  colorName = 'secondary',
  ...props
}: Props) {
  return (
    <ChoicePressable {...props} accessibilityRole="checkbox" checked={checked}>
      <ChoiceMark checked={checked} color={colors[colorName]} />
      <ChoiceLabel label={label} />
    </ChoicePressable>
  );
}
