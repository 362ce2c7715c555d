import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { useLoyaltyScrollAnimation } from '#/screens/loyalty/hub/LoyaltyScrollProvider';
import { NeonPicture } from '#/screens/loyalty/NeonPicture';

const DELAY = 1300;
const FADE = 300;

export const testIds = { reveal: 'RewardReveal' } as const;

/** Covers the tile of a reward that has just come, brings it into view and fades away. */
export function RewardReveal({ isShared }: { isShared: boolean }) {
  const { tileRef, highlightPromotion, setHighlightPromotionCode } = useLoyaltyScrollAnimation();
  const isStill = useReducedMotion();

  const begin = useEffectEvent(highlightPromotion);
  useEffect(() => {
    begin();
    // A timer, as the end of the fade may never come: it can be cut short or switched off.
    const end = setTimeout(() => setHighlightPromotionCode(undefined), DELAY + FADE);
    return () => clearTimeout(end);
  }, [setHighlightPromotionCode]);

  return (
    <Animated.View
      ref={tileRef}
      style={[styles.cover, !isStill && animations.fade]}
      testID={testIds.reveal}
    >
      <PlatformImage alt="" source={images.rewards} contentFit="contain" style={styles.logo} />
      <View style={styles.sign}>{isShared ? <NeonSharedRewardImage /> : <NeonRewardImage />}</View>
    </Animated.View>
  );
}

function NeonRewardImage() {
  return (
    <NeonPicture
      off={images.neonRewardImageOff}
      on={images.neonRewardImageOn}
      style={styles.neon}
    />
  );
}

function NeonSharedRewardImage() {
  return (
    <NeonPicture
      off={images.neonSharedRewardImageOff}
      on={images.neonSharedRewardImageOn}
      style={styles.neon}
    />
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: 20,
    backgroundColor: 'rgba(33, 33, 33, 0.9)',
  },
  logo: { width: 95, height: 16 },
  sign: { position: 'absolute', top: '35%', alignItems: 'center', width: '100%' },
  neon: { width: 184, maxWidth: '100%', aspectRatio: 184 / 73 },
});

const animations = css.create({
  fade: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
    animationDelay: DELAY,
    animationDuration: FADE,
    animationFillMode: 'forwards',
  },
});
