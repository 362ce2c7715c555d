import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { css, cubicBezier, useReducedMotion } from 'react-native-reanimated';

const claimTouch = () => true;

/** Grows and fades in over the whole screen, and lets no touch through to what lies beneath. */
export function AnimatedEaseView({ children }: PropsWithChildren) {
  const isStill = useReducedMotion();
  return (
    <Animated.View
      onStartShouldSetResponder={claimTouch}
      style={[styles.fill, !isStill && entry.grow]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });

const entry = css.create({
  grow: {
    animationName: {
      from: { opacity: 0, transform: [{ scale: 0.5 }] },
      to: { opacity: 1, transform: [{ scale: 1 }] },
    },
    animationDuration: 500,
    // Starts with a small step back and overshoots before it settles.
    animationTimingFunction: cubicBezier(0.68, -0.55, 0.27, 1.55),
  },
});
