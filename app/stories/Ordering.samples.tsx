import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { basketSlice } from '#/basket/basketSlice';
import type { BasketItemEntry } from '#/basket/basketTypes';
import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import type { RootState } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { AddressCard } from '#/ordering/addresses/AddressCard';
import { RecentAddressCard } from '#/ordering/addresses/RecentAddressCard';
import { DeliveredByLogo } from '#/ordering/delivery/DeliveredByLogo';
import { DeliveryEstimationCard } from '#/ordering/delivery/DeliveryEstimationCard';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { FeeSection } from '#/ordering/orderTotal/FeeSection';
import { OrderTotal } from '#/ordering/orderTotal/OrderTotal';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { ServiceTypeCard } from '#/ordering/restaurant/ServiceTypeCard';
import type { ServiceType } from '#/orderState/orderTypes';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { OnScreen } from '#/stories/OnScreen';
import type { Samples } from '#/stories/samples';
import { spacing } from '#/ui-kit/theme/theme';

import { basketLine } from '../../jest/basketLine';
import { syncedConfig } from '../../jest/syncedConfig';
import { createSettings } from '../../sandbox/data/remoteConfig';
import { createRestaurants } from '../../sandbox/data/restaurants';

const config = syncedConfig(createSettings());
const restaurant = createRestaurants().find(({ refid }) => refid === 'R113');

/** The app's state with an order of its own, so that the tester's basket stays as it is. */
function order(
  serviceType: ServiceType | undefined,
  line: BasketItemEntry,
  discounts: DiscountInstance[] = [],
): RootState {
  const state = store.getState();
  const items = new Map([[line.item.posItemId, new Map([['line', line]])]]);
  return {
    ...state,
    Basket: { ...basketSlice.initialState, items, serviceType, discounts },
    Restaurants: { ...state.Restaurants, active: restaurant ?? {} },
  };
}

const staffDiscount: DiscountInstance = {
  discountType: 'STAFF',
  discountId: 'S1',
  discountDetails: { name: '', value: 25 },
};

const collected = order('TakeAway', basketLine(1001, 4.5, 2), [staffDiscount]);
const delivered = order('Delivery', basketLine(1201, 1.89, 2));
const undecided = order(undefined, basketLine(1001, 4.5));

type SurroundingsProps = PropsWithChildren<{ state?: RootState; height: number }>;

function Ordering({ state = undecided, height, children }: SurroundingsProps) {
  return (
    <Provider store={createStore(() => state)}>
      <ConfigContext value={config}>
        <UserProvider>
          <LocationServiceDefaultGraphQLProvider>
            <VexaDeliveryDefaultGraphQLProvider>
              <View style={{ height }}>
                <OnScreen>
                  <View style={styles.column}>{children}</View>
                </OnScreen>
              </View>
            </VexaDeliveryDefaultGraphQLProvider>
          </LocationServiceDefaultGraphQLProvider>
        </UserProvider>
      </ConfigContext>
    </Provider>
  );
}

function press() {}

const address = 'Flat 4, Harbourmaster House, 12 Lock Keeper Row, Swansea, SA1 3QQ';
const changes = {
  onDeliveryAddressChange: press,
  onDeliveryPickUpChange: press,
  onRestaurantClose: press,
};

export const samples: Samples = {
  title: 'Ordering',
  pieces: {
    'BasketRestaurantCard and ServiceTypeCard': () => (
      <Ordering state={collected} height={190}>
        <BasketRestaurantCard showHeaderBorder />
        <ServiceTypeCard isBasket />
      </Ordering>
    ),
    'BasketRestaurantCard and ServiceTypeCard: nothing selected': () => (
      <Ordering state={undecided} height={230}>
        <BasketRestaurantCard name="Stratford-upon-Avon Maybird Shopping Park" />
        <ServiceTypeCard isBasket />
      </Ordering>
    ),
    'OrderTotal: collection': () => (
      <Ordering state={collected} height={100}>
        <View>
          <OrderTotal />
        </View>
      </Ordering>
    ),
    'OrderTotal: delivery': () => (
      <Ordering state={delivered} height={130}>
        <View>
          <OrderTotal />
        </View>
      </Ordering>
    ),
    'FeeSection: in a line of the basket': () => (
      <Ordering height={30}>
        <FeeSection text="Deposit Return Scheme" price="20p" textType="small" enableToolTip />
      </Ordering>
    ),
    BasketWarnings: () => (
      <Ordering height={90}>
        <BasketWarnings phase="payment" showWarnings />
      </Ordering>
    ),
    DeliveryEstimationCard: () => (
      <Ordering state={delivered} height={530}>
        <DeliveryEstimationCard
          {...changes}
          restaurantStatus
          deliveryAddress={address}
          deliveryTime="20 – 30 mins"
        />
        <DeliveryEstimationCard
          {...changes}
          restaurantStatus
          deliveryAddress="2 Pier Road"
          disableDeliveryTime
        />
        <DeliveryEstimationCard {...changes} deliveryAddress="2 Pier Road" />
        <DeliveryEstimationCard
          restaurantStatus
          deliveryAddress={address}
          deliveryTime="25 mins"
          deliveryPartner="Deliveroo"
          showDeliveryPartnerLogo
        />
        <DeliveredByLogo deliveryPartner="Uber" />
      </Ordering>
    ),
    'AddressCard and RecentAddressCard': () => (
      <Ordering height={370}>
        <AddressCard
          address={{ addressId: 'A1', addressName: 'Home', summaryLine: address, metadata: {} }}
          showDeleteText
        />
        <AddressCard
          address={{ addressId: 'A2', summaryLine: '2 Pier Road, Swansea', metadata: {} }}
        />
        <RecentAddressCard address={{ summaryline: address }} onPress={press} onDelete={press} />
        <RecentAddressCard address={{ summaryline: '2 Pier Road, Swansea' }} onPress={press} />
      </Ordering>
    ),
  },
};

const styles = StyleSheet.create({ column: { gap: spacing.medium } });
