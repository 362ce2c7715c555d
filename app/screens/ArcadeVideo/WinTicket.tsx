import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { getProductImagePath, images } from '#/core/utils/images';
import type { InstantWinInvite } from '#/promotions/promotionTypes';
import { WinConfig } from '#/screens/ArcadeVideo/winConfig';
import { colors } from '#/ui-kit/theme/theme';

type Props = { reward: NonNullable<InstantWinInvite['reward']> };

/** The ticket with the reward in its window. */
export function WinTicket({ reward }: Props) {
  const { headerImage, transform } = WinConfig[reward.promotionId] ?? {};
  const host = EnvUtils.getEnvParamOrThrow('baseAssetsUrl');
  return (
    <>
      <View style={styles.window} />
      {reward.imagePath ? (
        <Image
          alt=""
          source={getProductImagePath(reward.imagePath)}
          contentFit="contain"
          style={[styles.product, { transform }]}
        />
      ) : null}
      <Image alt="" source={images.winTicket} style={StyleSheet.absoluteFill} />
      {headerImage ? (
        <Image alt="" source={host + headerImage} style={StyleSheet.absoluteFill} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // A little larger than the hole in the ticket, at whose edges the game would shine through.
  window: {
    position: 'absolute',
    top: '24%',
    left: '24%',
    width: '52%',
    height: '52%',
    backgroundColor: colors.white,
  },
  // Within the ticket's edges, also where nothing fits it into the window.
  product: { position: 'absolute', top: '6%', left: '6%', width: '88%', height: '88%' },
});
