import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type * as Store from '#/restaurants/addresses/findRestaurantStore';
import {
  getOrderDestination,
  holdNewDestination,
  restoreOrderDestination,
} from '#/restaurants/addresses/orderDestination';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

const home = { summaryline: 'Home' };
const work = { summaryline: 'Work' };
const atHome = { latitude: 51.6, longitude: -3.9 };
const atWork = { latitude: 53.3, longitude: -6.2 };
const kitchen = { refid: 'R101' } as RestaurantRecord;

const search = () => useFindRestaurantStore.getState();

function lookAt(address: typeof home, position: typeof atHome) {
  search().setUserGeoLocation(position);
  search().setChosenAddress(address);
  search().setDeliveryAddress(address);
  search().setClosestStores([kitchen]);
  search().setAddressQuery('SA1 1AA');
}

beforeEach(() => {
  useFindRestaurantStore.setState(useFindRestaurantStore.getInitialState());
  lookAt(home, atHome);
});

test('without a restaurant the order goes where the customer looks', () => {
  lookAt(work, atWork);
  restoreOrderDestination();
  expect(getOrderDestination()).toEqual({ address: work, position: atWork });
  expect(search().closestStores).toEqual([kitchen]);
});

describe('while a restaurant delivers', () => {
  beforeEach(() => {
    search().selectStore(kitchen);
    lookAt(work, atWork);
  });

  const original = {
    selectedCustomerAddress: home,
    deliveryAddress: home,
    userGeoLocation: atHome,
    closestStores: null,
    addressQuery: '',
  };

  test('the order keeps its address, which is back after the search', () => {
    lookAt({ summaryline: 'The pub' }, atWork);
    expect(getOrderDestination()).toEqual({ address: home, position: atHome });
    restoreOrderDestination();
    expect(search()).toMatchObject(original);
  });

  test('the address is also back after a restart in the search', () => {
    jest.resetModules();
    const restarted = jest.requireActual<typeof Store>('./findRestaurantStore');
    expect(restarted.useFindRestaurantStore.getState()).toMatchObject(original);
  });

  test('another address comes with another restaurant, and is the one it was chosen for', () => {
    const replaceDestination = holdNewDestination();
    restoreOrderDestination();
    replaceDestination();
    expect(getOrderDestination()).toEqual({ address: work, position: atWork });
    restoreOrderDestination();
    expect(search().selectedCustomerAddress).toBe(work);
  });

  test('an order that was given up leaves neither an address to go back to nor its quote', () => {
    search().setDeliveryQuote({ id: 'Q1' } as DeliveryQuote);
    search().reset();
    lookAt(work, atWork);
    restoreOrderDestination();
    expect(search()).toMatchObject({ selectedCustomerAddress: work, deliveryQuote: null });
  });
});
