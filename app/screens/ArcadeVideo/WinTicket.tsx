import { StyleSheet, View } from 'react-native';

import { getProductImagePath, images } from '#/core/assets/images';
import { EnvUtils } from '#/core/config/EnvUtils';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import type { InstantWinInvite } from '#/promotions/promotionTypes';
import { WinConfig } from '#/screens/ArcadeVideo/winConfig';
import { colors } from '#/ui-kit/theme/theme';

type Props = { reward: NonNullable<InstantWinInvite['reward']> };

/** The ticket with the reward in its window. */
export function WinTicket({ reward }: Props) {
  const { headerImage, transform } = WinConfig[reward.promotionId] ?? {};
  const picture = reward.imagePath && getProductImagePath(reward.imagePath);
  const host = EnvUtils.getEnvParamOrThrow('baseAssetsUrl');
  return (
    <>
      <View style={styles.window}>
        {picture ? (
          <PlatformImage alt="" source={picture} contentFit="cover" style={styles.ground} />
        ) : null}
      </View>
      {picture ? (
        <PlatformImage
          alt=""
          source={picture}
          contentFit="contain"
          style={[styles.product, { transform }]}
        />
      ) : null}
      <PlatformImage alt="" source={images.winTicket} style={StyleSheet.absoluteFill} />
      {headerImage ? (
        <PlatformImage alt="" source={host + headerImage} style={StyleSheet.absoluteFill} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // A little larger than the ticket's hole, so that the game doesn't show at its edges.
  window: {
    position: 'absolute',
    top: '24%',
    left: '24%',
    width: '52%',
    height: '52%',
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  // Enlarges the picture's corner, so that its background colour fills the window.
  ground: { width: '100%', height: '100%', transform: 'scale(20)', transformOrigin: 'top left' },
  // Stays inside the ticket, even for a reward without a `transform` of its own.
  product: { position: 'absolute', top: '6%', left: '6%', width: '88%', height: '88%' },
});
