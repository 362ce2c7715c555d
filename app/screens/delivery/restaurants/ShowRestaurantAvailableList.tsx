import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { findFacilityOnRestaurant } from '#/restaurants/facilities';
import { formatDuration } from '#/restaurants/hours/formatDuration';
import { getRestaurantAddressLine } from '#/restaurants/restaurantAddress';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { DeliveryRestaurantCard } from '#/screens/delivery/restaurants/DeliveryRestaurantCard';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  closestStores: RestaurantRecord[] | null;
  deliveryAddress?: string;
  onSelectRestaurant: (restaurant: RestaurantRecord) => void;
  enableDeliveryToAddress: boolean;
};

export const testIds = { listContainer: 'ShowRestaurantAvailableList:View' } as const;

function getEta({ deliveryQuote }: RestaurantRecord): string {
  const duration = deliveryQuote?.success?.estimatedDuration;
  return duration ? formatDuration(duration.begin, duration.end) : '';
}

/** The restaurants to choose from, the few that deliver to one address. */
export function ShowRestaurantAvailableList({ closestStores, ...card }: Props) {
  if (!closestStores?.length) return null;
  return (
    <View style={styles.list} testID={testIds.listContainer}>
      {closestStores.map((store) => (
        <DeliveryRestaurantCard
          key={store.refid}
          {...card}
          store={store}
          restaurantName={store.name}
          restaurantAddress={getRestaurantAddressLine(store)}
          buttonText={localizeString('deliveryAddress.selectRestaurantButton')}
          statusLoadingText={localizeString('deliveryAddress.statusUpdating')}
          statusFailedText={localizeString('deliveryAddress.statusUnavailable')}
          status="completed"
          eta={getEta(store)}
          calloutFacilities={findFacilityOnRestaurant(store, '100% Halal Certified')}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.medium } });
