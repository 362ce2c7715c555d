import { StyleSheet, View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { ActiveDiscount } from '#/screens/basket/discounts/ActiveDiscount';
import { ActiveDiscountError } from '#/screens/basket/discounts/ActiveDiscountError';
import { MissingDiscounts } from '#/screens/basket/discounts/MissingDiscounts';
import { NoDiscount } from '#/screens/basket/discounts/NoDiscount';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** The member's discounts on the order, or the way to one. */
export function Discount() {
  const { basketDiscounts, basketValidationErrors } = useBasket();
  const { isMissing } = useDiscounts();
  if (basketDiscounts.length === 0) return isMissing ? <MissingDiscounts /> : <NoDiscount />;

  return (
    <View style={styles.cards}>
      {basketDiscounts.map((discount) => {
        const { discountId } = discount;
        const error = basketValidationErrors.find((refused) => refused.discountId === discountId);
        return error ? (
          <ActiveDiscountError key={discountId} discount={discount} error={error} />
        ) : (
          <ActiveDiscount key={discountId} discount={discount} />
        );
      })}
      <Text type="small">{localizeString('discountBasket.discountDescription')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.xSmall } });
