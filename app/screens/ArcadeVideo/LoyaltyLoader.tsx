import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';

/** Turns for as long as the service takes. */
export function LoyaltyLoader() {
  return (
    <Animated.View style={[styles.loader, turn.endlessly]}>
      <PlatformImage alt="" source={images.loyaltyLoader} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ loader: { width: 32, height: 32 } });

const turn = css.create({
  endlessly: {
    animationName: {
      from: { transform: [{ rotate: '0deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    },
    animationDuration: 1000,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
});
