import { StyleSheet, View } from 'react-native';

import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { Text } from '#/ui-kit/components/texts/Text';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { spacing } from '#/ui-kit/theme/theme';

type Props = Pick<SummaryBlockItem, 'price' | 'discountedPrice'>;

/** The price of a line; with a discount, both the old and the new price. */
export function SummaryBlockPrice({ price, discountedPrice }: Props) {
  const displayPrice = useDisplayPrice();
  const isDiscounted = Boolean(Number(discountedPrice));
  return (
    <View style={styles.row}>
      <Text
        type="subtitle"
        textTransform="none"
        color={isDiscounted ? 'inactiveGray' : 'oxbowBlack'}
        strikeThrough={isDiscounted}
      >
        {price}
      </Text>
      {isDiscounted ? (
        <Text type="subtitle" textTransform="none" color="green">
          {displayPrice(discountedPrice)}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.xSmall, marginLeft: 'auto' },
});
