/*
 * Runs the finder inside a real navigation stack and checks what a customer would see, while the
 * sandbox answers the requests for restaurants, places and menus. A test opens the screen with
 * openFinder, acts through the small helpers for typing and pressing, and then waits for text to
 * appear. The sandbox can make a path fail, hold an answer back or count the requests made, which
 * is how the tests on races and retries get their order of events.
 */
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { deviceLocation, type Position } from '#/core/platform/device/location';
import { ScreenNames } from '#/core/ScreenNames';
import { getOnboardingComplete } from '#/navigation/onboardingFlag';
import type { FinderParams } from '#/navigation/routeParams';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { getRefid } from '#/orderState/oneMenu/activeRestaurant';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { FindARestaurant } from '#/screens/finder/FindARestaurant';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const API = '/dev/api/v3/restaurants';

const sandbox = openServices();

// The store outlives a single test, so its restaurants go back to the initial list. The phone
// grants access but finds no position, so a finder opened without a search text gets no
// restaurants by itself unless a test mocks a position.
beforeEach(() => {
  store.dispatch(restaurantsSlice.setRestaurants(restaurantsSlice.initialState.list));
  jest.spyOn(deviceLocation, 'getAccess').mockResolvedValue('precise');
  jest.spyOn(deviceLocation, 'requestPermission').mockResolvedValue('granted');
  jest.spyOn(deviceLocation, 'getPosition').mockRejectedValue(new Error('No position'));
});

/**
 * Puts the current alert on the screen as plain text, so that tests can look for its header or
 * message, or for "No alert".
 */
function OpenAlert() {
  const { alert } = useAlert();
  return (
    <>
      <Text>{alert?.header ?? 'No alert'}</Text>
      <Text>{alert?.message}</Text>
    </>
  );
}

/**
 * The tabs are only a line of text here: seeing it proves that the finder has navigated on.
 */
function openFinder(params: FinderParams = {}) {
  const Services = deliveryServices(sandbox);
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: {
        [ScreenNames.findARestaurant]: { screen: FindARestaurant, initialParams: params },
        [ScreenNames.tabs]: () => <Text>The tabs</Text>,
      },
    }),
  );
  render(
    <Services>
      <AlertProvider>
        <MenuProviderAdapter>
          <Navigation />
          <OpenAlert />
        </MenuProviderAdapter>
      </AlertProvider>
    </Services>,
  );
}

/**
 * Chooses a suggestion, so it needs the service to suggest the place. For text that has no
 * suggestion, submit sends what was typed.
 */
async function search(place: string) {
  const box = screen.getByPlaceholderText('Enter a location');
  fireEvent(box, 'focus');
  fireEvent.changeText(box, place);
  fireEvent.press(await screen.findByRole('menuitem', { name: new RegExp(place) }));
}

function submit(place: string) {
  const box = screen.getByPlaceholderText('Enter a location');
  fireEvent.changeText(box, place);
  fireEvent(box, 'submitEditing');
}

async function press(text: string) {
  fireEvent(screen.getByPlaceholderText('Enter a location'), 'focus');
  fireEvent.press(await screen.findByText(text));
}

/**
 * The fault has to be in place before the search, or the request could be answered normally.
 */
async function failToFind(place: string) {
  sandbox.control.addFault({ path: `${API}/geocode`, answer: { status: 500 } });
  await search(place);
}

/**
 * A function, so that the buttons are looked up afresh at the moment of the press.
 */
const select = () => screen.getAllByText('Select this restaurant')[0];

test('a place chosen before the phone’s position arrives stays chosen', async () => {
  // The promise below runs its callback at once, so locate already holds the real resolver when
  // the finder opens.
  let locate: (position: Position) => void = () => {};
  jest
    .mocked(deviceLocation.getPosition)
    .mockReturnValue(new Promise((resolve) => (locate = resolve)));
  openFinder();
  await search('Cardiff');
  await screen.findByText('Cross Lanes');

  // Counted before the position arrives: an equal count afterwards shows that the late position
  // started no lookup of its own.
  const asked = sandbox.control.requests(`${API}/geocode`).length;
  await act(async () => locate({ coords: { latitude: 51.5148, longitude: -0.1334, accuracy: 5 } }));
  expect(sandbox.control.requests(`${API}/geocode`)).toHaveLength(asked);
  expect(screen.getByText('Cross Lanes')).toBeOnTheScreen();
});

test('a phone that takes nine seconds to find itself is waited for', async () => {
  // Fails for a limit under 9000 ms, so the test passes only if the screen allows the phone at
  // least nine seconds.
  jest.mocked(deviceLocation.getPosition).mockImplementation(async ({ timeout }) => {
    if (timeout < 9000) throw new Error('Location request timed out');
    return { coords: { latitude: 51.5148, longitude: -0.1334, accuracy: 65 } };
  });
  openFinder();
  await press('Use my location');
  await screen.findAllByText('Select this restaurant');
});

test('an earlier search that answers later is dropped', async () => {
  openFinder({ searchText: 'Cardiff' });
  await screen.findByText('Cross Lanes');
  // The answer for Leeds waits until findLeeds is called, which happens after Brighton is shown.
  const findLeeds = sandbox.control.holdAnswer({ path: `${API}/geocode` });
  await search('Leeds');
  await screen.findByText('Fetching restaurants');
  // One request was for Cardiff and the second is for Leeds. Without this wait, the held answer
  // could go to Brighton instead.
  await waitFor(() => expect(sandbox.control.requests(`${API}/geocode`)).toHaveLength(2));
  await search('Brighton');
  await screen.findByText('Seafront');
  findLeeds();
  // Nothing visible should happen, so there is nothing to wait for; 200 ms give the late answer
  // time to do harm if it could.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(screen.getByText('Seafront')).toBeOnTheScreen();
});

test('a search loads the list of restaurants that was missing, and says so when it can’t', async () => {
  // The first failure meets the load on opening, the second the load that the search starts. The
  // second search then gets the list.
  sandbox.control.addFault({ path: `${API}/all`, times: 2, answer: { status: 500 } });
  openFinder();
  await waitFor(() => expect(sandbox.control.requests(`${API}/all`)).toHaveLength(1));
  await search('Cardiff');
  await screen.findByText('Whoops!');
  // A failed load must not be told as an area without restaurants.
  expect(screen.queryByText(/We can't find any restaurants/)).toBeNull();

  await search('Cardiff');
  await screen.findByText('Cross Lanes');
});

test('a postcode that nobody suggests is searched for itself', async () => {
  openFinder();
  submit('SA1 1AA');
  await screen.findByText('High Street');
});

const NOTHING_FOUND = /We can't find any restaurants/;

// The actions are functions because they may run only once the finder is open. Cardiff's results
// come first, so that there is something old to disappear.
test.each([
  ['a place that nobody knows', () => submit('Swindon'), NOTHING_FOUND],
  ['a phone that can’t be located', () => press('Use my location'), NOTHING_FOUND],
  ['a search that fails', () => failToFind('Leeds'), 'Whoops!'],
])('%s ends the wait, and shows no restaurants of another place', async (_, look, answer) => {
  openFinder({ searchText: 'Cardiff' });
  await screen.findByText('Cross Lanes');
  await look();
  await screen.findByText(answer);
  expect(screen.queryByText('Fetching restaurants')).toBeNull();
  expect(screen.queryByText('Cross Lanes')).toBeNull();
});

test('an area whose search failed can be searched again', async () => {
  openFinder({ searchText: 'Cardiff' });
  await screen.findByText('Cross Lanes');
  fireEvent(screen.getByTestId('RestaurantMap:MapView'), 'drag');
  // Added after the first search has succeeded, so that it hits the search of the area.
  sandbox.control.addFault({ path: `${API}/geocode`, answer: { status: 500 } });
  fireEvent.press(screen.getByText('Search this area'));
  await screen.findByText('Whoops!');
  expect(screen.getByText('Search this area')).toBeOnTheScreen();
});

test('a first choice that fails leaves the customer, the country and onboarding where they were', async () => {
  openFinder({ searchText: 'Dublin', isOnboarding: true });
  await screen.findByText('Liffey Corner');
  // The slow first failure keeps the first choice under way during the second press, and the eight
  // further ones cover repeated requests for the menu.
  sandbox.control.addFault({ path: '/dev/menus', delay: 200, answer: { status: 500 } });
  sandbox.control.addFault({ path: '/dev/menus', times: 8, answer: { status: 500 } });
  fireEvent.press(select());
  fireEvent.press(select());
  await screen.findByText('ROAD TRIP!');
  await screen.findByText(/please try again/);
  // Two presses but one request for the record: the second press started no second choice.
  expect(sandbox.control.requests(`${API}/R110`)).toHaveLength(1);
  expect([getUserCountryCode(), await getOnboardingComplete()]).toEqual(['GB', false]);

  // Removes the faults, so the same choice now succeeds and country, onboarding and restaurant
  // change together.
  sandbox.control.reset();
  fireEvent.press(select());
  await screen.findByText('The tabs');
  expect(screen.getByText('No alert')).toBeOnTheScreen();
  expect([getUserCountryCode(), await getOnboardingComplete(), getRefid()]).toEqual([
    'IE',
    true,
    'R110',
  ]);
});

// A 404 means that there is nothing to fetch, unlike the 500 above, so the message must not invite
// another try.
test.each([
  ['menu', '/dev/menus'],
  ['record', `${API}/R110`],
])('nobody is asked to try again where there is no %s', async (_, path) => {
  openFinder({ searchText: 'Dublin' });
  await screen.findByText('Liffey Corner');
  sandbox.control.addFault({ path, times: 9, answer: { status: 404, body: {} } });
  fireEvent.press(select());
  await screen.findByText('This restaurant’s menu isn’t available right now');
});
