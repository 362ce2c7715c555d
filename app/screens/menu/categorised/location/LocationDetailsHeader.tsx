import { StyleSheet, View } from 'react-native';

import { isDelivery } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import { LocationDetailsCollect } from '#/screens/menu/categorised/location/LocationDetailsCollect';
import { LocationDetailsDelivery } from '#/screens/menu/categorised/location/LocationDetailsDelivery';
import { LocationToggle } from '#/screens/menu/categorised/location/LocationToggle';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  activeRestaurant: MaybeRestaurant;
  modeType: ModeType;
  changeModeType: (modeType: ModeType) => void;
};

/** Where the order goes, and the change between collection and delivery. */
export function LocationDetailsHeader({ activeRestaurant, modeType, changeModeType }: Props) {
  const Details = isDelivery(modeType) ? LocationDetailsDelivery : LocationDetailsCollect;
  return (
    <View style={styles.header}>
      <View style={styles.details}>
        <Details restaurant={activeRestaurant} />
      </View>
      <LocationToggle modeType={modeType} changeModeType={changeModeType} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    // With large text the toggle takes a line of its own.
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.medium,
    // As high with one line as with two.
    minHeight: 76,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.white,
  },
  details: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
});
