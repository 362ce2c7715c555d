import { StyleSheet, View } from 'react-native';

import { getProductImagePath } from '#/core/assets/images';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow } from '#/ordering/menuSections';
import { PictureRow, pictureSize } from '#/screens/menu/categorised/rows/PictureRow';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { item: MenuRow; onPress: () => void };

export const testIds = {
  pressable: 'ProductCard:Pressable',
  text: 'ProductCard:Text',
  image: 'ProductCard:Image',
} as const;

function getImage(item: MenuRow) {
  if (isPromotionRow(item)) return item.image;
  return item.productImage && getProductImagePath(item.productImage, pictureSize);
}

/** A product, an offer or a reward, with its price if it has one. */
export function ProductCard({ item, onPress }: Props) {
  const displayPrice = useDisplayPrice();
  const { name, description } = item;
  const price = isPromotionRow(item) ? displayPrice(item.detail?.displayPrice) : item.price;
  return (
    <PictureRow picture={getImage(item)} onPress={onPress} testIds={testIds}>
      <View style={styles.texts}>
        <Text type="subtitle" testID={testIds.text}>
          {name}
        </Text>
        {description ? <Text type="small">{description}</Text> : null}
        {price ? (
          <Text type="subtitle" textTransform="none">
            {price}
          </Text>
        ) : null}
      </View>
    </PictureRow>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 4 },
});
