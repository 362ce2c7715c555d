import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

import type { Picture } from '#/core/platform/views/pictures';
import { PlatformImage } from '#/core/platform/views/PlatformImage';

type Props = {
  off: Picture;
  on: Picture;
  /** Must set the size. */
  style: StyleProp<ViewStyle>;
};

/** A neon sign that blinks for as long as somebody sees it. */
export function NeonPicture({ off, on, style }: Props) {
  const isSeen = useIsFocused();
  const isStill = useReducedMotion();
  return (
    <View style={style}>
      <PlatformImage alt="" source={off} contentFit="contain" style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, isSeen && !isStill && animations.blink]}>
        <PlatformImage alt="" source={on} contentFit="contain" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  );
}

// A second each time, and half a second in between.
const animations = css.create({
  blink: {
    animationName: {
      '0%': { opacity: 1 },
      '33%': { opacity: 0 },
      '67%': { opacity: 1 },
      '100%': { opacity: 1 },
    },
    animationDuration: 1500,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});
