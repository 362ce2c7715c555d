import { pixels } from '../theme/lengths';
import { spaceAndFlexboxRules, splitStyleProps, type SpaceProps } from '../theme/styleProps';
import { buttons } from '../theme/theme';
import { touchMargin } from '../theme/touchMargin';
import { getButtonPressedStyle, getButtonStyles, type ButtonLook } from './buttonStyles';
import { Pressable, type PressableProps } from './layout/Pressable';

export type ButtonContainerProps = PressableProps & SpaceProps & ButtonLook;

/** The pressable box of every button, in the colours of its type and state. */
export function ButtonContainer(props: ButtonContainerProps) {
  const {
    type,
    size = 'normal',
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
  const touchable = touchMargin(pixels(buttons.minHeight[size]));
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={{ top: touchable, bottom: touchable }}
      {...rest}
      style={[getButtonStyles(props), computed, style]}
      pressStyle={getButtonPressedStyle(props)}
    />
  );
}
