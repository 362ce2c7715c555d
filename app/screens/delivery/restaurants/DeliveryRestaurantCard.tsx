import { View } from 'react-native';

import type { FacilityInfo } from '#/restaurants/facilities';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { DeliveryCard } from '#/screens/delivery/restaurants/DeliveryCard';
import { DeliveryDetails } from '#/screens/delivery/restaurants/DeliveryDetails';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  store: RestaurantRecord;
  restaurantName: string;
  restaurantAddress: string;
  deliveryAddress?: string;
  buttonText: string;
  statusLoadingText: string;
  statusFailedText: string;
  /** Whether `eta` is still loading, failed to load, or can be shown. */
  status: 'loading' | 'failed' | 'completed';
  eta: string;
  onSelectRestaurant: (restaurant: RestaurantRecord) => void;
  calloutFacilities?: FacilityInfo[];
  enableDeliveryToAddress?: boolean;
};

export const testIds = {
  restaurantCard: 'DeliveryRestaurantCard:RestaurantView',
  restaurantCardSelectCTA: 'DeliveryRestaurantCard:SelectThisRestaurantButton',
  restaurantCardTitle: 'DeliveryRestaurantCard:RestaurantTitle',
} as const;

/** A restaurant that delivers to the chosen address. */
export function DeliveryRestaurantCard({
  store,
  restaurantName,
  restaurantAddress,
  deliveryAddress = '',
  buttonText,
  statusLoadingText,
  statusFailedText,
  status,
  eta,
  onSelectRestaurant,
  calloutFacilities,
  enableDeliveryToAddress = true,
}: Props) {
  const times = { loading: statusLoadingText, failed: statusFailedText, completed: eta };
  return (
    <DeliveryCard testID={testIds.restaurantCard}>
      <View>
        <Text type="title" accessibilityRole="header" testID={testIds.restaurantCardTitle}>
          {restaurantName}
        </Text>
        <Text type="small" color="darkestGray">
          {restaurantAddress}
        </Text>
      </View>
      <Divider />
      <DeliveryDetails
        deliveryAddress={deliveryAddress}
        deliveryTime={times[status]}
        calloutFacilities={calloutFacilities}
        enableDeliveryToAddress={enableDeliveryToAddress}
      />
      <Button
        type="secondary"
        text={buttonText}
        onPress={() => onSelectRestaurant(store)}
        testID={testIds.restaurantCardSelectCTA}
      />
    </DeliveryCard>
  );
}
