import { StyleSheet, View } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { useLoyaltyScrollAnimation } from '#/screens/loyalty/hub/LoyaltyScrollProvider';
import { OfferAndRewardTile } from '#/screens/loyalty/hub/tiles/OfferAndRewardTile';
import { tileSize } from '#/screens/loyalty/hub/tiles/tileSize';

type Props = {
  tiles: PromotionItem[];
  onPress: (promotion: PromotionItem) => void;
  /** One offer across the whole width. */
  featured?: boolean;
};

/** Rewards or offers, two in a row. */
export function TileGrid({ tiles, onPress, featured = false }: Props) {
  const { highlightPromotionCode } = useLoyaltyScrollAnimation();
  const pictureWidth = featured ? tileSize.featured : tileSize.normal;
  return (
    <View style={styles.grid}>
      {tiles.map((promotion) => {
        const { id, image, promotionCode } = promotion;
        return (
          <View key={id} style={featured ? styles.row : styles.half}>
            <OfferAndRewardTile
              promotion={promotion}
              picture={image ? getProductImagePath(image, pictureWidth) : undefined}
              featured={featured}
              isHighlighted={Boolean(promotionCode) && promotionCode === highlightPromotionCode}
              onPress={() => onPress(promotion)}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 10 },
  row: { width: '100%' },
  half: { width: '50%' },
});
