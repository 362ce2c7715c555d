import { StyleSheet, View } from 'react-native';

import { findFacilityOnRestaurant, type FacilityInfo } from '#/restaurants/facilities';
import { getRestaurantAddressLine } from '#/restaurants/restaurantAddress';
import { RoundText } from '#/ui-kit/components/texts/RoundText';
import { Text } from '#/ui-kit/components/texts/Text';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { testIds } from '#/ui-kit/restaurants/restaurantTestIds';
import { spacing } from '#/ui-kit/theme/theme';

export type RestaurantHeaderProps = {
  /** The number of the restaurant's pin on the map. */
  identifier?: string;
  isSelected?: boolean;
  name?: string;
  /** In miles. */
  distance?: number | null;
  milesLabel?: string;
  street?: string;
  postalcode?: string;
  facilities?: (FacilityInfo | null | undefined)[] | null;
};

/** A restaurant's name, address and distance, and whether it is halal. */
export function RestaurantHeader({
  identifier,
  isSelected,
  name,
  distance,
  milesLabel = 'mi',
  street,
  postalcode,
  facilities,
}: RestaurantHeaderProps) {
  const address = getRestaurantAddressLine({ street, postalcode });
  const known = facilities?.filter((facility) => facility != null);
  const callouts = findFacilityOnRestaurant({ facilities: known }, '100% Halal Certified');
  return (
    <View style={styles.row}>
      {identifier ? (
        <RoundText label={identifier} isSelected={isSelected} type="small" fontWeight="bold" />
      ) : null}
      <View style={styles.texts}>
        <Text
          type="subtitle"
          accessibilityRole="header"
          numberOfLines={1}
          ellipsizeMode="tail"
          testID={testIds.restaurantText}
        >
          {name}
        </Text>
        <Text type="medium" numberOfLines={2}>
          {distance == null ? address : `${distance.toFixed(1)}${milesLabel}  ${address}`}
        </Text>
        {callouts?.map(({ icon, description }) => (
          <IconLine key={description} icon={icon}>
            <Text type="medium">{description}</Text>
          </IconLine>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: spacing.xSmall },
  texts: { flex: 1, gap: 4 },
});
