import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import type { EventParams } from '#/core/analytics/EventTracker';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { refreshPreciseLocation } from '#/core/device/location/usePreciseLocationPermission';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { deviceLocation, type PositionWatch } from '#/core/platform/device/location';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { RecentOrdersProvider } from '#/orders/recent/RecentOrdersProvider';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { RecentOrdersScreen } from '#/screens/recents/RecentOrdersScreen';
import { OnScreen } from '#/stories/OnScreen';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openKeyboard } from '../../../jest/openKeyboard';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import type { Fault } from '../../../sandbox/control';

const ORDER = '/dev/api/v3/baskets/W100234';
const FAILURE = 'UH-OH. SORRY, SOMETHING’S GONE WRONG.';

const sandbox = openServices();
let events: [name: string, params?: EventParams][];
let purchases: string[];
/** The phone's position as the app follows it. */
let watches: PositionWatch[];

beforeAll(() => {
  EnvUtils.updateSettings({
    orderStatus: { interval: '50', timeout: '1000' },
  });
});
beforeEach(async () => {
  await keyValueStorage.removeItem('ACTIVE_ORDERS');
  await signIn(sandbox);
  watches = [];
  jest.spyOn(deviceLocation, 'getAccess').mockResolvedValue('precise');
  jest.spyOn(deviceLocation, 'watchPosition').mockImplementation((watch) => {
    watches.push(watch);
    return () => watches.splice(watches.indexOf(watch), 1);
  });
});

const AlertTitle = () => <Text>{useAlert().alert?.header}</Text>;

/** Opens the tab; without the feature nobody asks where the phone is. */
function open(features: Record<string, string> = {}) {
  events = [];
  purchases = [];
  const tracking = createEventTracking([
    {
      name: 'test',
      trackEvent: async (name, params) => void events.push([name, params]),
      trackPurchaseEvent: async ({ webordernumber }) => void purchases.push(webordernumber),
    },
  ]);
  const route = { name: ScreenNames.recentOrders, key: 'orders' } as ComponentProps<
    typeof RecentOrdersScreen
  >['route'];
  const Services = deliveryServices(sandbox, features);
  return render(
    <Services>
      <EventTrackingContext value={tracking}>
        <AlertProvider>
          <RecentOrdersProvider>
            <OnScreen>
              <RecentOrdersScreen route={route} />
            </OnScreen>
          </RecentOrdersProvider>
          <AlertTitle />
        </AlertProvider>
      </EventTrackingContext>
    </Services>,
  );
}

const checkInButton = () => screen.findByRole('button', { name: 'Check in' });
/** Doesn't wait for what the press begins. */
const pressCheckIn = async () => void fireEvent.press(await checkInButton());
const checkIns = () => sandbox.control.requests(`${ORDER}/recall`);

const refused = { path: `${ORDER}/recall`, answer: { status: 500, body: {} } };

describe('a check-in', () => {
  test.each<[string, Fault[]]>([
    ['as it should be', []],
    ['whose answer is lost', [{ path: `${ORDER}/recall`, drop: 'answer' }]],
    [
      'whose answer is lost with the connection',
      [
        { path: `${ORDER}/recall`, drop: 'answer' },
        { path: `${ORDER}/status`, times: 2, drop: 'request' },
      ],
    ],
    ['whose status is hard to get', [{ path: `${ORDER}/status`, times: 2, drop: 'request' }]],
  ])('%s succeeds, and counts once however often it is pressed', async (_, faults) => {
    faults.forEach(sandbox.control.addFault);
    open();
    const button = await checkInButton();
    fireEvent.press(button);
    fireEvent.press(button);
    expect(await screen.findByText('Check-in successful')).toBeOnTheScreen();
    expect(screen.getByText('#417')).toBeOnTheScreen();
    expect(checkIns()).toHaveLength(1);
    expect(purchases).toEqual(['W100234']);
    expect(screen.queryByText(FAILURE)).toBeNull();
  });

  test('that had succeeded before counts, though another try is refused', async () => {
    open();
    await checkInButton();
    sandbox.control.world().orders[0].customerStatus = 'Recalled';
    sandbox.control.addFault(refused);
    await pressCheckIn();
    expect(await screen.findByText('Check-in successful')).toBeOnTheScreen();
  });

  test.each<[string, Fault]>([
    ['is refused', refused],
    ['does not get through', { path: ORDER, times: 2, drop: 'request' }],
    ['is never taken up', { path: `${ORDER}/recall`, answer: { body: {} } }],
  ])('that %s is told, and can be tried again', async (_, fault) => {
    sandbox.control.addFault(fault);
    open();
    await pressCheckIn();
    expect(await screen.findByText(FAILURE)).toBeOnTheScreen();
    sandbox.control.reset();
    await pressCheckIn();
    expect(await screen.findByText('Check-in successful')).toBeOnTheScreen();
  });

  test.each([
    ['fails in the kitchen', 'Failed', 'Order failed'],
    ['comes after the restaurant has cancelled', 'Cancelled', 'Order cancelled'],
  ])('that %s is told so, and ends the order', async (_, customerStatus, news) => {
    open();
    await checkInButton();
    sandbox.control.world().orders[0].customerStatus = customerStatus;
    await pressCheckIn();
    expect(await screen.findByText(news)).toBeOnTheScreen();
    expect(await screen.findByText('No live orders')).toBeOnTheScreen();
  });

  test('with an unknown outcome stays under way until the outcome is known', async () => {
    open();
    await checkInButton();
    sandbox.control.addFault({ path: `${ORDER}/recall`, drop: 'answer' });
    sandbox.control.addFault({ path: `${ORDER}/status`, times: 6, drop: 'request' });
    await pressCheckIn();
    expect(await screen.findByText('We’re still checking you in')).toBeOnTheScreen();
    expect(await screen.findByText('#417')).toBeOnTheScreen();
    expect(screen.queryByText('We’re still checking you in')).toBeNull();
    expect(screen.queryByText(FAILURE)).toBeNull();
  });

  test.each([
    ['Recalled', 'Check-in successful', 0],
    ['Collected', 'No live orders', 0],
    ['Injected', 'Check in', 1],
  ])(
    'that nobody can tell of for half an hour is given up; later it is "%s"',
    async (end, text, questions) => {
      open();
      await checkInButton();
      sandbox.control.addFault({ path: ORDER, times: 999, drop: 'request' });
      await pressCheckIn();
      expect(await screen.findByText('We’re still checking you in')).toBeOnTheScreen();
      sandbox.control.world().orders[0].customerStatus = end;
      sandbox.control.addFault({ path: '/dev/api/v3/orders', delay: 300 });
      const halfAnHourLater = Date.now() + 31 * 60_000;
      jest.spyOn(Date, 'now').mockReturnValue(halfAnHourLater);
      expect(await screen.findByText('Are you checked in?')).toBeOnTheScreen();
      expect(await screen.findByText(text)).toBeOnTheScreen();
      expect(screen.queryAllByText('Are you checked in?')).toHaveLength(questions);
      expect(screen.queryByText(FAILURE)).toBeNull();
      jest.mocked(Date.now).mockRestore();
    },
  );

  test('that the phone slept through leaves no doubt about a collected meal', async () => {
    open();
    await checkInButton();
    sandbox.control.addFault({ path: `${ORDER}/status`, times: 999, drop: 'request' });
    await pressCheckIn();
    await waitFor(() => expect(checkIns()).toHaveLength(1));
    const later = Date.now() + 40 * 60_000;
    jest.spyOn(Date, 'now').mockReturnValue(later);
    expect(await screen.findByText('We’re still checking you in')).toBeOnTheScreen();
    sandbox.control.world().orders[0].customerStatus = 'Collected';
    sandbox.control.endFaults();
    // The list may come late.
    sandbox.control.addFault({ path: '/dev/api/v3/orders', times: 999, drop: 'request' });
    await waitFor(() => expect(purchases).toEqual(['W100234']));
    expect(screen.getByText('No live orders')).toBeOnTheScreen();
    expect(screen.queryByText('Are you checked in?')).toBeNull();
    jest.mocked(Date.now).mockRestore();
  });

  test('shows the number that the till gives the order only then', async () => {
    sandbox.control.world().orders[0].posOrderNumber = null;
    const body = { customerStatus: 'Recalled', posOrderNumber: '998' };
    sandbox.control.addFault({ path: `${ORDER}/status`, answer: { body } });
    open();
    await pressCheckIn();
    expect(await screen.findByText('#998')).toBeOnTheScreen();
  });

  test('at a table has its number and button above the keyboard', async () => {
    sandbox.control.world().orders[0].serviceType = 'TableService';
    open();
    await checkInButton();
    const above = await openKeyboard();
    above.getByTestId('Input:TableNumber');
    above.getByRole('button', { name: 'Check in' });
  });

  test('shows nothing to the next member', async () => {
    sandbox.control.addFault({ ...refused, delay: 300 });
    open();
    await pressCheckIn();
    act(() => void store.dispatch(userSlice.logout()));
    await act(() => delay(600));
    expect(screen.getByText('Log in to see your orders here')).toBeOnTheScreen();
    expect(screen.queryByText(FAILURE)).toBeNull();
  });
});

describe('with the distance to the restaurant', () => {
  const withDistance = { enableLiveOrderRestaurantDistance: 'true' };
  const restaurant = { latitude: 51.6214, longitude: -3.9436, accuracy: 5 };

  const stand = (latitude: number) =>
    act(async () =>
      watches.forEach(({ onPosition }) => onPosition({ coords: { ...restaurant, latitude } })),
    );

  test('customers at the counter check in at once', async () => {
    open(withDistance);
    await waitFor(() => expect(watches).toMatchObject([{ isPrecise: false, distance: 100 }]));
    await stand(51.6216);
    expect(await screen.findByText('We think you’re here!')).toBeOnTheScreen();
    expect(watches).toMatchObject([{ isPrecise: true, distance: 10 }]);
    await pressCheckIn();
    expect(await screen.findByText('Check-in successful')).toBeOnTheScreen();
    expect(checkIns()[0].body).toMatchObject({
      locationInformation: { restaurantDistance: 22, isWarningModalShown: false },
    });
  });

  test('all others are asked first', async () => {
    open(withDistance);
    await waitFor(() => expect(watches).toHaveLength(1));
    await stand(51.7);
    expect(await screen.findByText('5.4 miles')).toBeOnTheScreen();

    const button = await checkInButton();
    fireEvent.press(button);
    fireEvent.press(button);
    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    await waitFor(() => expect(events.at(-1)?.[0]).toBe('order_check_in_cancel'));
    expect(checkIns()).toEqual([]);

    await pressCheckIn();
    fireEvent.press(screen.getByRole('button', { name: 'Yes, check in!' }));
    expect(await screen.findByText('Check-in successful')).toBeOnTheScreen();
    expect(checkIns()).toHaveLength(1);
  });

  test('a phone that may not be located is told of it, and shows no distance', async () => {
    jest.mocked(deviceLocation.getAccess).mockResolvedValue('none');
    await act(refreshPreciseLocation);
    open(withDistance);
    expect(await screen.findByText('Unknown')).toBeOnTheScreen();
    expect(screen.getByText(/allow the app to see your precise location/)).toBeOnTheScreen();
    expect(watches).toEqual([]);
  });
});
