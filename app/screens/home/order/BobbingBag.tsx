import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { createMotion, MotionView, useReducedMotion } from '#/core/platform/views/MotionView';
import { PlatformImage } from '#/core/platform/views/PlatformImage';

/** The bag under the button that starts an order, which bobs for as long as somebody sees it. */
export function BobbingBag() {
  const isSeen = useIsFocused();
  const isStill = useReducedMotion();
  return (
    <MotionView style={[styles.bag, isSeen && !isStill && bob.bag]}>
      <PlatformImage alt="" source={images.bag} contentFit="contain" style={styles.picture} />
    </MotionView>
  );
}

const styles = StyleSheet.create({
  bag: { width: '30%', aspectRatio: 1, transform: [{ translateY: 10 }] },
  picture: { width: '100%', height: '100%' },
});

// Two moves of a second and a half, each after a short pause.
const bob = createMotion({
  bag: {
    animationName: {
      '0%': { transform: [{ translateY: 10 }] },
      '7%': { transform: [{ translateY: 10 }] },
      '50%': { transform: [{ translateY: -10 }] },
      '57%': { transform: [{ translateY: -10 }] },
      '100%': { transform: [{ translateY: 10 }] },
    },
    animationDuration: 3500,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});
