import { StyleSheet, View } from 'react-native';

import { useNow } from '#/core/device/useNow';
import { restaurantForDisplay } from '#/restaurants/decorateRestaurant';
import { findFacilityOnRestaurant } from '#/restaurants/facilities';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import type { Samples } from '#/stories/samples';
import { RestaurantOrderCard } from '#/ui-kit/galleryOnly/restaurants/RestaurantOrderCard';
import { RestaurantBasketCard } from '#/ui-kit/restaurants/RestaurantBasketCard';
import { RestaurantCard } from '#/ui-kit/restaurants/RestaurantCard';
import { RestaurantDetail } from '#/ui-kit/restaurants/RestaurantDetail';
import { ServiceTypeBasketCard } from '#/ui-kit/restaurants/ServiceTypeBasketCard';
import { spacing } from '#/ui-kit/theme/theme';
import { createRestaurants } from '../../sandbox/data/restaurants';

function press() {}

const restaurants = createRestaurants();

function find(name: string): RestaurantRecord {
  const restaurant = restaurants.find((each) => each.name === name);
  if (!restaurant) throw new Error(`The sandbox has no restaurant named ${name}`);
  return restaurant;
}

const highStreet = find('High Street');
const crossLanes = {
  ...find('Cross Lanes'),
  name: 'Stratford-upon-Avon Maybird Shopping Park',
};
const halal = find('Canal Basin');

const found = [
  highStreet,
  crossLanes,
  find('Leith Kitchen'),
  find('Shandon Steps'),
  find('Temple Arches'),
  find('Lantern Market'),
];

function Finder() {
  const now = useNow(60_000);
  return found.map((restaurant, index) => {
    const shown = restaurantForDisplay(restaurant, now);
    return (
      <RestaurantCard
        key={restaurant.refid}
        showShadow
        identifier={String(index + 1)}
        isSelected={index === 1}
        {...shown}
        recentlyVisited={index === 0}
        distance={index * 0.44}
        showUnavailableOrderMsg={shown.canCollect === false}
        unavailableOrderMsg="Mobile Ordering is currently unavailable"
        orderButtonText="Select this restaurant"
        collectAvailable={!shown.isClosed}
        aggregatorsLabel="Get delivery by one of our partners"
      />
    );
  });
}

export const samples: Samples = {
  title: 'Restaurants',
  pieces: {
    RestaurantCard: () => (
      <View style={styles.column}>
        <Finder />
      </View>
    ),
    RestaurantDetail: () => (
      <RestaurantDetail
        {...restaurantForDisplay(find('Lantern Market'))}
        aggregatorsLabel="Get delivery by one of our partners"
      />
    ),
    RestaurantOrderCard: () => (
      <RestaurantOrderCard
        {...restaurantForDisplay(highStreet)}
        openingHoursSummary="10:00 - 22:00"
        onChange={press}
      />
    ),
    ServiceTypeBasketCard: () => (
      <View style={styles.column}>
        <ServiceTypeBasketCard
          serviceName="Takeaway"
          icon="takeaway"
          timeMessage="Closing very soon"
          timespan="10:00 - 22:00"
          timeWarning="Order for immediate collection only"
          onChange={press}
        />
        <ServiceTypeBasketCard serviceName="No service selected" onChange={press} />
      </View>
    ),
    'RestaurantBasketCard: collection': () => (
      <View style={styles.column}>
        <RestaurantBasketCard {...highStreet} onChange={press} showHeaderBorder />
        <RestaurantBasketCard
          {...halal}
          calloutFacilities={findFacilityOnRestaurant(halal, '100% Halal Certified')}
          onChange={press}
        />
        <RestaurantBasketCard {...crossLanes} onChange={press} />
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
          calloutFacilities={findFacilityOnRestaurant(halal, '100% Halal Certified')}
          deliveryAddress="2 Pier Road"
          deliveryInLabel="Estimated arrival"
          deliveryTime="18:40"
        />
      </View>
    ),
  },
};

const styles = StyleSheet.create({
  column: { gap: spacing.large },
});
