import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

import { colors } from '#/ui-kit/theme/theme';

type Props = { style?: StyleProp<ViewStyle>; testID?: string };

/** A pulsing grey box in place of a picture or text that is loading; `style` sets its size. */
export function Skeleton({ style, testID }: Props) {
  const isStill = useReducedMotion();
  return (
    <Animated.View
      aria-hidden
      testID={testID}
      style={[styles.box, style, !isStill && animations.pulse]}
    />
  );
}

const styles = StyleSheet.create({ box: { backgroundColor: colors.lightGray } });

const animations = css.create({
  pulse: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
    animationDuration: 800,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});
