import { colors, type ColorName } from '../theme/theme';
import { ChoiceLabel } from './ChoiceLabel';
import { ChoiceMark } from './ChoiceMark';
import { ChoicePressable } from './ChoicePressable';
import type { PressableProps } from './layout/Pressable';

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
