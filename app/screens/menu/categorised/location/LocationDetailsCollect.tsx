import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { getRestaurantAddressLine } from '#/restaurants/restaurantAddress';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import { DetailsHeading } from '#/screens/menu/categorised/location/DetailsHeading';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { restaurant: MaybeRestaurant };

export const testIds = {
  openRestaurantInfoSection: 'LocationDetailsCollect:openRestaurantInfoSection',
  restaurantAddress: 'LocationDetailsCollect:restaurantAddress',
  restaurantName: 'LocationDetailsCollect:restaurantName',
} as const;

/** The restaurant to collect from, or the way to choose one. */
export function LocationDetailsCollect({ restaurant }: Props) {
  const { findRestaurant } = useTabOrderNavigate();

  if (!restaurant) {
    const heading = localizeString('findRestaurant.heading');
    return <BaseLink type="medium" linkText={heading} onPress={() => findRestaurant()} />;
  }
  return (
    <>
      <DetailsHeading
        testID={testIds.openRestaurantInfoSection}
        textTestID={testIds.restaurantName}
      >
        {restaurant.name ?? ''}
      </DetailsHeading>
      <Text type="small" numberOfLines={1} testID={testIds.restaurantAddress}>
        {getRestaurantAddressLine(restaurant)}
      </Text>
    </>
  );
}
