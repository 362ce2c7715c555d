import { StyleSheet, View } from 'react-native';

import { findFacilityOnRestaurant } from '#/restaurants/facilities';
import type { Samples } from '#/stories/samples';
import { RestaurantBasketCard } from '#/ui-kit/restaurants/RestaurantBasketCard';
import { createRestaurants } from '../../sandbox/data/restaurants';

function press() {}

const [highStreet, , crossLanes, , , , , canalBasin] = createRestaurants();

export const samples: Samples = {
  title: 'Restaurants',
  pieces: {
    'RestaurantBasketCard: collection': () => (
      <View style={styles.column}>
        <RestaurantBasketCard {...highStreet} onChange={press} showHeaderBorder />
        <RestaurantBasketCard
          {...canalBasin}
          calloutFacilities={findFacilityOnRestaurant(canalBasin, '100% Halal Certified')}
          onChange={press}
        />
        <RestaurantBasketCard
          {...crossLanes}
          name="Stratford-upon-Avon Maybird Shopping Park"
          onChange={press}
        />
      </View>
    ),
    'RestaurantBasketCard: delivery': () => (
      <View style={styles.column}>
        <RestaurantBasketCard
          {...highStreet}
          disableChange
          showHeaderBorder
          deliveryAddress="Flat 4, 12 Lock Keeper Row, Swansea, SA1 3QQ"
          onDeliveryAddressChange={press}
          deliveryInLabel="Delivery in"
          deliveryTime="20 - 35 mins"
          extraDesc="Delivered by one of our partners"
        />
        <RestaurantBasketCard
          disableRestaurantInfo
          name=""
          calloutFacilities={findFacilityOnRestaurant(canalBasin, '100% Halal Certified')}
          deliveryAddress="2 Pier Road"
          deliveryInLabel="Estimated arrival"
          deliveryTime="18:40"
        />
      </View>
    ),
  },
};

const styles = StyleSheet.create({
  column: { gap: 24 },
});
