import { spaceAndFlexboxRules, splitStyleProps, type SpaceProps } from '../theme/styleProps';
import { getButtonPressedStyle, getButtonStyles, type ButtonLook } from './buttonStyles';
import { Pressable, type PressableProps } from './layout/Pressable';

export type ButtonContainerProps = PressableProps & SpaceProps & ButtonLook;

/** The pressable box of every button, in the colours of its type and state. */
export function ButtonContainer(props: ButtonContainerProps) {
  const {
    type,
    size,
    styledDisabled,
    withPadding,
    backgroundColor,
    borderRadius,
    showShadow,
    pressStyle,
    style,
    ...others
  } = props;
  const [computed, rest] = splitStyleProps(others, spaceAndFlexboxRules);
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={[getButtonStyles(props), computed, style]}
      pressStyle={getButtonPressedStyle(props)}
    />
  );
}
