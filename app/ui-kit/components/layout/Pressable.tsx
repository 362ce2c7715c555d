import {
  // eslint-disable-next-line no-restricted-imports -- It is what others take instead.
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { enterPresses } from '#/ui-kit/components/layout/browserKeys';
import { isStrayTap } from '#/ui-kit/components/layout/isStrayTap';
// By itself, as an import of a name waits for the first press.
import '#/ui-kit/components/layout/mouseDrag';
import { flexboxRules, splitStyleProps, type FlexboxProps } from '#/ui-kit/theme/styleProps';

export type PressableProps = Omit<PlatformPressableProps, 'style'> &
  FlexboxProps & {
    style?: StyleProp<ViewStyle>;
    /** Replaces the default style while pressed; null for no change. No theme names. */
    pressStyle?: StyleProp<ViewStyle>;
  };

/** Adds `pressStyle` to a style while the view is pressed. */
export function mergePressableStyles(
  style: StyleProp<ViewStyle>,
  pressStyle: StyleProp<ViewStyle>,
) {
  if (!pressStyle) return style;
  return ({ pressed }: PressableStateCallbackType) => (pressed ? [style, pressStyle] : style);
}

const pressedLook: ViewStyle = { opacity: 0.7 };

/** The kit's pressable area. It shows a press, unless it is only the background of buttons. */
export function Pressable({ style, pressStyle, onPress, ...props }: PressableProps) {
  const [computed, rest] = splitStyleProps(props, flexboxRules);
  const look = pressStyle === undefined && props.accessible !== false ? pressedLook : pressStyle;
  return (
    <PlatformPressable
      {...(props.accessibilityRole === 'link' && enterPresses)}
      {...rest}
      onPress={onPress && ((event) => void (isStrayTap(event) || onPress(event)))}
      style={mergePressableStyles([computed, style], look)}
    />
  );
}
