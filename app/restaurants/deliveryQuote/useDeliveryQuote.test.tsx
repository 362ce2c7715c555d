import { ApolloLink, Observable } from '@apollo/client';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { setLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type * as Store from '#/restaurants/addresses/findRestaurantStore';
import { DeliveryQuoteRefresher } from '#/restaurants/deliveryQuote/DeliveryQuoteRefresher';
import { getQuoteAvailability } from '#/restaurants/deliveryQuote/getQuoteAvailability';
import { useDeliveryQuote } from '#/restaurants/deliveryQuote/useDeliveryQuote';
import { VexaDeliveryGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

import { dropConnection } from '../../../jest/dropConnection';
import { switchApps } from '../../../jest/switchApps';
import { syncedConfig } from '../../../jest/syncedConfig';

const home = { addressline1: 'Flat 2', posttown: 'Swansea', postcode: 'SA1 1AA' };
const work = { addressline1: '1 Pier Road', posttown: 'Swansea', postcode: 'SA1 3QQ' };
const [marina, harbour] = ['R101', 'R102'].map((refid) => ({ refid }) as RestaurantRecord);

const activeQuoteId = () => useFindRestaurantStore.getState().deliveryQuote?.id;
const status = () => useFindRestaurantStore.getState().getQuoteStatus;
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const quote = (id: string, lifeInSeconds: number): DeliveryQuote => ({
  id,
  validUntil: Number.isNaN(lifeInSeconds)
    ? 'soon'
    : new Date(Date.now() + lifeInSeconds * 1000).toISOString(),
  estimatedDuration: { begin: '20m', end: '35m' },
  deliveryFee: { amount: 2.99, posItemId: '7001' },
});

/** The delivery service: what it was asked, and how long the quotes last that it gives. */
const service = { asked: [] as string[], life: 600, isAway: false, isDown: false, seconds: 0 };

const link = new ApolloLink(
  ({ variables }) =>
    new Observable((observer) => {
      const { refid, address } = variables.search;
      service.asked.push(`${refid} ${address.postcode}`);
      const id = String(service.asked.length);
      const { isAway, life, seconds } = service;
      const answer = () => {
        if (service.isDown) {
          observer.error(new Error('Network request failed'));
          return;
        }
        const success = isAway ? null : quote(id, life);
        const restaurant = {
          countryCode: 'GB',
          ...{ refid, name: '', deliveryPartner: 'Uber', deliveryQuote: { success } },
          ...{ hours: [], geolocation: { latitude: 51.6, longitude: -3.9 } },
        };
        observer.next({ data: { searchRestaurants: [restaurant] } });
        observer.complete();
      };
      if (seconds) setTimeout(answer, seconds * 1000);
      else answer();
    }),
);

let returnToApp: ReturnType<typeof switchApps>;

function openApp(settings: object = {}) {
  returnToApp = switchApps();
  const config = syncedConfig(
    { ordering: { vexaDelivery: { deliveryQuote: settings } } },
    { enableMenuStateSaving: 'true' },
  );
  const client = getGraphQLClient([link]);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={config}>
        <VexaDeliveryGraphQLProvider graphQLClient={client}>
          <DeliveryQuoteRefresher />
          {children}
        </VexaDeliveryGraphQLProvider>
      </ConfigContext>
    </Provider>
  );
  return renderHook(useDeliveryQuote, { wrapper }).result;
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(service, { asked: [], life: 600, isAway: false, isDown: false, seconds: 0 });
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' });
  useOrderModeAndServiceTypeStore.getState().setModeType(MODE_TYPE.COLLECT);
  useFindRestaurantStore.setState(useFindRestaurantStore.getInitialState());
});
afterEach(() => jest.useRealTimers());

test('a quote is asked for again before it runs out, and holds until the next one is there', async () => {
  const { current } = openApp();
  await act(() => current.getQuote(marina, home));
  expect([activeQuoteId(), status()]).toEqual(['1', 'fetched']);

  await wait(539);
  expect(service.asked).toHaveLength(1);
  service.isAway = true;
  await wait(1);
  expect([activeQuoteId(), status()]).toEqual(['1', 'retrying']);
  service.isAway = false;
  await wait(30);
  expect([activeQuoteId(), status()]).toEqual(['3', 'fetched']);

  // Yet not beyond its time.
  service.isAway = true;
  await wait(600);
  expect([activeQuoteId(), status()]).toEqual([undefined, 'failed']);
  expect(service.asked).toHaveLength(6);
});

test.each([
  ['the defaults', {}, 3],
  ['no retries', { maxRetries: '0' }, 1],
])('without a driver it tries as often as it may: %s', async (_, settings, attempts) => {
  const { current } = openApp(settings);
  service.isAway = true;
  await act(() => current.getQuote(marina, home));
  await wait(600);
  expect([service.asked.length, status()]).toEqual([attempts, 'failed']);

  // The next request has all its retries again.
  await act(() => current.getQuote(marina, home));
  await wait(600);
  expect(service.asked).toHaveLength(2 * attempts);
});

test('only the service’s own no means that nobody can deliver', async () => {
  const outlook = () => getQuoteAvailability(useFindRestaurantStore.getState());
  const { current } = openApp();
  service.isDown = true;
  await act(() => current.getQuote(marina, home));
  expect(outlook()).toBe('unknown');
  await wait(600);
  expect([status(), outlook()]).toEqual(['failed', 'unknown']);

  Object.assign(service, { isDown: false, isAway: true });
  await act(() => current.getQuote(marina, home));
  expect(outlook()).toBe('refused');
  service.isDown = true;
  await wait(30);
  expect(outlook()).toBe('unknown');
  Object.assign(service, { isDown: false, isAway: false });
  await wait(30);
  expect(outlook()).toBe('known');
});

test('what was asked for last counts, whichever answer comes last', async () => {
  const { current } = openApp();
  await act(() => current.getQuote(marina, home));
  service.seconds = 5;
  act(() => void current.getQuote(marina, work));
  expect(activeQuoteId()).toBeUndefined();
  service.seconds = 1;
  act(() => void current.getQuote(harbour, work));
  await wait(10);
  expect(activeQuoteId()).toBe('3');

  // A retry that waits ends with a quote that came with the search.
  service.isAway = true;
  act(() => void current.getQuote(marina, work));
  await wait(10);
  expect(status()).toBe('retrying');
  act(() => current.refetchOnExpiry(quote('found', 600), () => current.getQuote(harbour, home)));
  service.isAway = false;
  await wait(539);
  expect([activeQuoteId(), service.asked.length]).toEqual(['found', 4]);
  await wait(1);
  expect([activeQuoteId(), service.asked.at(-1)]).toEqual(['found', 'R102 SA1 1AA']);

  act(() => useFindRestaurantStore.getState().reset());
  await wait(3600);
  expect([service.asked.length, status()]).toEqual([5, 'null']);
});

test.each([
  ['short-lived', 50],
  ['over by the phone’s clock', -600],
  ['unreadable', Number.NaN],
])('quotes that are always due come with pauses: %s', async (_, life) => {
  const { current } = openApp();
  service.life = life;
  await act(() => current.getQuote(marina, home));
  expect(activeQuoteId()).toBe('1');
  await wait(1);
  expect(activeQuoteId()).toBe('2');
  await wait(28);
  expect(service.asked).toHaveLength(2);
  await wait(2);
  expect(activeQuoteId()).toBe('3');
});

test('a closed app forgets a quote that has run out, and what nobody waits for any more', () => {
  const restart = () => {
    jest.resetModules();
    return jest
      .requireActual<typeof Store>('#/restaurants/addresses/findRestaurantStore')
      .useFindRestaurantStore.getState();
  };
  const { setDeliveryQuote, setGetQuoteStatus } = useFindRestaurantStore.getState();
  setDeliveryQuote(quote('kept', 600));
  setGetQuoteStatus('fetching');
  expect(restart()).toMatchObject({ deliveryQuote: { id: 'kept' }, getQuoteStatus: 'null' });
  jest.advanceTimersByTime(600_000);
  expect(restart()).toMatchObject({ deliveryQuote: null, getQuoteStatus: 'null' });
});

describe('the app itself sees to the quote of a delivery order', () => {
  const { setModeType } = useOrderModeAndServiceTypeStore.getState();

  beforeEach(() => {
    for (const restaurant of [marina, harbour]) {
      useRestaurantsStore.getState().setRestaurant(MODE_TYPE.DELIVERY, restaurant, 1e9);
    }
    setLocalisedRefid(MODE_TYPE.DELIVERY, marina.refid);
    useFindRestaurantStore.setState({ selectedCustomerAddress: home, selectedStore: marina });
  });

  test('it asks when the order becomes a delivery, or one of another restaurant', async () => {
    openApp();
    await wait(60);
    expect(service.asked).toEqual([]);
    act(() => setModeType(MODE_TYPE.DELIVERY));
    await wait(1);
    expect(activeQuoteId()).toBe('1');

    act(() => setLocalisedRefid(MODE_TYPE.DELIVERY, harbour.refid));
    await wait(1);
    expect(service.asked).toEqual(['R101 SA1 1AA', 'R102 SA1 1AA']);
    expect(useFindRestaurantStore.getState()).toMatchObject({
      deliveryQuote: { id: '2' },
      selectedStore: { refid: 'R102', deliveryPartner: 'Uber' },
    });
  });

  test.each(['customer', 'connection'])('it asks when the %s is back', async (who) => {
    const reconnect = dropConnection();
    const comeBack = () => (who === 'customer' ? returnToApp() : reconnect());
    setModeType(MODE_TYPE.DELIVERY);
    service.isAway = true;
    openApp();
    await wait(61);
    expect([service.asked.length, status()]).toEqual([3, 'failed']);

    service.isAway = false;
    await comeBack();
    await wait(1);
    expect(activeQuoteId()).toBe('4');
    await comeBack();
    await wait(1);
    expect(service.asked).toHaveLength(4);
  });

  test.each([
    ['over', 25, undefined, 0],
    ['close to its end', 5, '1', 240],
  ])('after the phone slept, a quote is %s by the clock', async (_, minutes, kept, left) => {
    setModeType(MODE_TYPE.DELIVERY);
    openApp();
    await wait(1);
    expect(activeQuoteId()).toBe('1');

    // Meanwhile the timers stood still.
    jest.setSystemTime(Date.now() + minutes * 60_000);
    service.seconds = 1;
    await returnToApp();
    expect(activeQuoteId()).toBe(kept);
    await wait(left + 2);
    expect(activeQuoteId()).toBe('2');
  });

  test('a quote from before the start is renewed in time', async () => {
    setModeType(MODE_TYPE.DELIVERY);
    useFindRestaurantStore.getState().setDeliveryQuote(quote('kept', 100));
    openApp();
    await wait(39);
    expect(service.asked).toEqual([]);
    await wait(1);
    expect(activeQuoteId()).toBe('1');
  });
});
