import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { localizeString } from '#/core/texts/localizeString';
import { getQuantity } from '#/orders/orderItems';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { scale } from '#/ui-kit/theme/scale';
import { spacing } from '#/ui-kit/theme/theme';

export type OrderSummaryProps = {
  items: SummaryBlockItem[];
  /** The order's total as a formatted price. */
  price?: string;
  date?: string;
  orderDetailsLinkText?: string;
  /** Names the order for screen readers on the link to its details. */
  orderNumber?: string;
  onOrderDetails?: () => void;
  showNames?: boolean;
};

export const testIds = {
  OrderSummaryMainItemImage: 'Image:OrderSummaryMainItemImage',
  OrderSummaryDetailsLinkText: 'Text:OrderSummaryDetailsLinkText',
} as const;

const pictureSize = Math.round(scale(115));

/** A short summary of an order with its total. */
export function OrderSummary({
  items,
  price,
  date,
  orderDetailsLinkText,
  orderNumber = '',
  onOrderDetails = () => {},
  showNames = true,
}: OrderSummaryProps) {
  const count = items.reduce((sum, item) => sum + getQuantity(item), 0);
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        {items.length > 0 ? (
          <ProductImage
            {...(items[0].imagePath
              ? { productImage: items[0].imagePath }
              : { path: images.productPlaceholder })}
            width={pictureSize}
            height={pictureSize}
            testID={testIds.OrderSummaryMainItemImage}
          />
        ) : null}
      </View>
      <View style={[styles.texts, showNames && styles.atBottom]}>
        {showNames ? (
          <Text type="small" numberOfLines={2}>
            {items.map(({ name }) => name).join(', ')}
          </Text>
        ) : null}
        {date ? <Text type="medium">{date}</Text> : null}
        <View style={styles.total}>
          <Text type="large">{`${count} ${localizeString(count === 1 ? 'recents.items' : 'recents.itemsPlural')}`}</Text>
          <Text type="subtitle" textTransform="none" color="oxbowBlack">
            {price}
          </Text>
        </View>
        {orderDetailsLinkText ? (
          <View style={styles.link}>
            <BaseLink
              type="mediumSemi"
              linkText={orderDetailsLinkText}
              accessibilityLabel={`${orderDetailsLinkText} ${orderNumber}`.trim()}
              onPress={onOrderDetails}
              testID={testIds.OrderSummaryDetailsLinkText}
            />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.medium },
  picture: { width: pictureSize, height: pictureSize },
  texts: { flex: 1, alignItems: 'stretch' },
  // Only the words of the link can be pressed, not the space beside them.
  link: { alignItems: 'flex-start' },
  atBottom: { alignSelf: 'flex-end' },
  total: { flexDirection: 'row', justifyContent: 'space-between', columnGap: spacing.xSmall },
});
