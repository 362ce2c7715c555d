import {
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { flexboxRules, splitStyleProps, type FlexboxProps } from '#/ui-kit/theme/styleProps';

export type PressableProps = Omit<PlatformPressableProps, 'style'> &
  FlexboxProps & {
    style?: StyleProp<ViewStyle>;
    /** Laid over `style` while pressed. Colour values only, no theme names. */
    pressStyle?: StyleProp<ViewStyle>;
  };

/** The style of a pressable that looks different while it is held. */
export function mergePressableStyles(
  style: StyleProp<ViewStyle>,
  pressStyle: StyleProp<ViewStyle>,
) {
  if (!pressStyle) return style;
  return ({ pressed }: PressableStateCallbackType) => (pressed ? [style, pressStyle] : style);
}

/** The kit's pressable area. */
export function Pressable({ style, pressStyle, ...props }: PressableProps) {
  const [computed, rest] = splitStyleProps(props, flexboxRules);
  return (
    <PlatformPressable {...rest} style={mergePressableStyles([computed, style], pressStyle)} />
  );
}
