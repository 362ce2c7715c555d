import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getProductImagePath, productImageAspectRatio } from '#/core/assets/images';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import type { DiscountRule } from '#/discounts/discountTypes';
import type { MenuItem } from '#/menu/product/MenuItem';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = {
  product: MenuItem;
  nutritionText?: string;
  onNutritionPress: () => void;
  /** Only for a product that counts for the promotion. */
  kidsMealRule?: DiscountRule;
  onKidsMealPress: () => void;
};

export const testIds = {
  // Misspelt, and known to others by this name.
  nutritionButton: 'Product:NutritionButtin',
  kidsMealTooltip: 'Pressable:kidsMealTooltip',
} as const;

/** What a product is: its picture, its name, and what is in it. */
export function ProductIntro({
  product: { name, description, imagePath },
  nutritionText,
  onNutritionPress,
  kidsMealRule,
  onKidsMealPress,
}: Props) {
  const height = Math.min(
    useWindowDimensions().width / productImageAspectRatio,
    useMaxPictureHeight(),
  );
  const displayPrice = useDisplayPrice();
  return (
    <>
      {imagePath ? (
        <View style={styles.picture}>
          <ProductImage
            path={getProductImagePath(imagePath)}
            width={height * productImageAspectRatio}
            height={height}
            hasBorder={false}
            borderRadius={0}
          />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text type="title" accessibilityRole="header">
          {name}
        </Text>
        {description ? <Text type="medium">{description}</Text> : null}
        <Pressable
          accessibilityRole="button"
          onPress={onNutritionPress}
          style={styles.nutrition}
          testID={testIds.nutritionButton}
        >
          {nutritionText ? (
            <Text type="medium" fontWeight="bold">
              {nutritionText}
            </Text>
          ) : null}
          <View style={styles.line}>
            <Icon name="information" size={20} />
            <Text type="medium" underline style={styles.label}>
              {localizeString('ProductScreen.nutritionLabel')}
            </Text>
          </View>
        </Pressable>
        {kidsMealRule ? (
          <Pressable
            accessibilityRole="button"
            onPress={onKidsMealPress}
            style={styles.line}
            testID={testIds.kidsMealTooltip}
          >
            <Icon name="information" size={20} colorName="green" />
            <Text type="medium" color="green" style={styles.label}>
              {localizeString('ProductScreen.Label_KIDSMEAL', {
                price: displayPrice(kidsMealRule.value),
              })}
            </Text>
          </Pressable>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', backgroundColor: colors.white },
  texts: { gap: spacing.small, padding: spacing.medium },
  nutrition: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall, minHeight: 32 },
  label: { flexShrink: 1 },
});
