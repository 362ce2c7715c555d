import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import {
  getActiveRestaurantAdapter,
  getActiveRestaurantServiceAdapter,
} from '#/orderState/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { getName, setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import type { ModeType } from '#/orderState/orderTypes';
import { decorateRestaurant } from '#/restaurants/decorateRestaurant';

import { createRestaurants } from '../../sandbox/data/restaurants';

const [legacy, collect, delivery] = createRestaurants();

const activeNames = () => [
  getActiveRestaurantAdapter(store.getState())?.name,
  getActiveRestaurantServiceAdapter()?.name,
];

test('each order mode has its restaurant, unless the menu state is not saved', () => {
  const { setRestaurant } = useRestaurantsStore.getState();
  const chosen = useLocalisedRestaurantsStore.getState();
  const inMode = (mode: ModeType) => {
    useOrderModeAndServiceTypeStore.getState().setModeType(mode);
    return activeNames();
  };
  setActiveRestaurant(legacy);
  setRestaurant('ClickAndCollect', collect, Infinity);
  setRestaurant('Delivery', delivery, Infinity);
  chosen.setLocalisedCollectRestaurant(collect.refid);

  expect(inMode('Delivery')).toEqual([legacy.name, legacy.name]);
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' });
  expect(inMode('Delivery')).toEqual([undefined, undefined]);
  chosen.setLocalisedDeliveryRestaurant(delivery.refid);
  expect(inMode('Delivery')).toEqual([delivery.name, delivery.name]);
  expect(inMode('ClickAndCollect')).toEqual([collect.name, collect.name]);
});

test('the active restaurant takes a new record of itself only when forced', () => {
  setActiveRestaurant(legacy);
  const renamed = decorateRestaurant({ ...legacy, name: 'Higher Street' });
  expect([setActiveRestaurant(renamed), getName()]).toEqual([false, legacy.name]);
  expect([setActiveRestaurant(renamed, true), getName()]).toEqual([true, 'Higher Street']);
});
