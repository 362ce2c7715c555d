import {
  getButtonPressedStyle,
  getButtonStyles,
  type ButtonStyleProps,
} from '#/ui-kit/components/buttons/buttonStyles';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';
import { pixels } from '#/ui-kit/theme/lengths';
import { spaceAndFlexboxRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { buttons } from '#/ui-kit/theme/theme';

export type ButtonContainerProps = PressableProps & SpaceProps & ButtonStyleProps;

/** The pressable area of every button, in the colours of its type and state. */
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
  const touchable = getHitSlop(pixels(buttons.minHeight[size]));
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
