import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { CalorieNote } from '#/screens/menu/categorised/CalorieNote';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** Where the order goes while the app keeps one menu for all orders. */
export function MenuOrderDetails() {
  const { serviceType } = useOrderTypeAdapter();

  return (
    <>
      <View style={styles.card}>
        {isDelivery(serviceType) ? (
          <DeliveryEstimation />
        ) : (
          <BasketRestaurantCard changeLabel={localizeString('basket.change')} />
        )}
      </View>
      <CalorieNote />
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: spacing.medium, backgroundColor: colors.white },
});
