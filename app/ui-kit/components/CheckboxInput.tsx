import { colors, type ColorName } from '../theme/theme';
import { spaceBarPresses } from './browserKeys';
import { ChoiceLabel } from './ChoiceLabel';
import { ChoiceMark } from './ChoiceMark';
import { InputContainer } from './InputContainer';
import { Pressable, type PressableProps } from './layout/Pressable';

type Props = PressableProps & { label?: string; checked?: boolean; colorName?: ColorName };

/** A check box with its label. */
export function CheckboxInput({
  label,
  checked = false,
  colorName = 'secondary',
  ...props
}: Props) {
  return (
    <InputContainer flexDirection="row">
      <Pressable
        flexDirection="row"
        alignItems="center"
        flexShrink={1}
        {...spaceBarPresses}
        {...props}
        accessibilityRole="checkbox"
        aria-checked={checked}
      >
        <ChoiceMark checked={checked} color={colors[colorName]} />
        <ChoiceLabel label={label} />
      </Pressable>
    </InputContainer>
  );
}
