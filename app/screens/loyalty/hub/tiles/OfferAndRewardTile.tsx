import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { Badges } from '#/screens/loyalty/hub/tiles/Badges';
import { RewardReveal } from '#/screens/loyalty/hub/tiles/RewardReveal';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  promotion: PromotionItem;
  /** The address of its picture in the tile's size. */
  picture?: string;
  featured: boolean;
  isHighlighted: boolean;
  onPress: () => void;
};

/** A reward or offer to press. */
export function OfferAndRewardTile({
  promotion,
  picture,
  featured,
  isHighlighted,
  onPress,
}: Props) {
  const { name, isOffer, isExpiring, expirationText, isFree, isShared } = promotion;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.card, featured && styles.featuredCard]}
    >
      <PlatformImage
        alt=""
        source={picture ?? images.productPlaceholder}
        contentFit="cover"
        style={[styles.picture, featured && styles.featuredPicture]}
      />
      <View style={styles.texts}>
        <Badges {...promotion} />
        <Text
          type="subtitle"
          color="oxbowBlack"
          lineHeight={20}
          numberOfLines={isOffer ? 3 : 2}
          ellipsizeMode="tail"
        >
          {name}
        </Text>
        <Text
          type={isExpiring ? 'smallSemi' : 'small'}
          color={isExpiring ? 'secondary' : 'inactiveGray'}
        >
          {expirationText}
        </Text>
        {isFree ? (
          <Text type="subtitle" color="oxbowBlack">
            Free
          </Text>
        ) : null}
      </View>
      {isHighlighted ? <RewardReveal isShared={Boolean(isShared)} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    // Grows with the customer's text size, and the tile beside it with it.
    flexGrow: 1,
    minHeight: 255,
    margin: 9,
    borderWidth: 1,
    borderColor: colors.lighterGray2,
    borderRadius: borderRadius.small,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  featuredCard: { minHeight: 328 },
  picture: { width: '100%', height: 120 },
  featuredPicture: { height: 218 },
  texts: { gap: 4, padding: spacing.xSmall },
});
