import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import { DetailsHeading } from '#/screens/menu/categorised/location/DetailsHeading';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { restaurant: MaybeRestaurant };

export const testIds = {
  openRestaurantInfoSection: 'LocationDetailsDelivery:openRestaurantInfoSection',
  deliveryTime: 'LocationDetailsDelivery:deliveryTime',
  selectedAddressPostcode: 'LocationDetailsDelivery:selectedAddressPostcode',
  selectDeliveryAddress: 'LocationDetailsDelivery:selectDeliveryAddress',
} as const;

/** Where the order is delivered and when, or the way to choose an address. */
export function LocationDetailsDelivery({ restaurant }: Props) {
  const { selectedCustomerAddress, deliveryTime } = useFindDeliveryAddressAndStore();
  const { deliveryAddress } = useTabOrderNavigate();

  if (!selectedCustomerAddress || !restaurant) {
    return (
      <BaseLink
        type="medium"
        linkText={localizeString('CategorisedMenu.selectDeliveryAddress')}
        onPress={() => deliveryAddress()}
        testID={testIds.selectDeliveryAddress}
      />
    );
  }
  return (
    <>
      <DetailsHeading
        testID={testIds.openRestaurantInfoSection}
        textTestID={testIds.selectedAddressPostcode}
      >
        {selectedCustomerAddress.postcode ?? ''}
      </DetailsHeading>
      <Text type="small" numberOfLines={1} testID={testIds.deliveryTime}>
        {deliveryTime}
      </Text>
    </>
  );
}
