import { NetInfoStateType } from '@react-native-community/netinfo';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { AppWrapper } from '#/AppWrapper';
import { beginSession } from '#/core/member/beginSession';
import { removeUserAuth } from '#/core/member/memberCalls';
import { network } from '#/core/platform/device/network';
import type { NetworkState } from '#/core/platform/device/network';
import { links } from '#/core/platform/otherApps/links';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import type { ModeType } from '#/orderState/orderTypes';

import { openServices } from '../../../../jest/openServices';
import { switchApps } from '../../../../jest/switchApps';

const PROMOTIONS = '/dev/graphql/promotions';

const sandbox = openServices();
const listeners = new Set<(state: NetworkState) => void>();

const connection = (isOnline: boolean): NetworkState => ({
  type: NetInfoStateType.other,
  details: null,
  isConnected: isOnline,
  isInternetReachable: isOnline,
});

beforeAll(async () => {
  await setOnboardingComplete();
  jest.spyOn(network, 'onChange').mockImplementation((listen) => {
    listeners.add(listen);
    listen(connection(true));
    return () => listeners.delete(listen);
  });
});

async function signIn(firstName: string) {
  const member = sandbox.control.world().members.find(({ user }) => user.firstName === firstName);
  if (!member) throw new Error(`${firstName} is no sample member`);
  await act(() => beginSession(member, member.user));
}

async function openHub(params?: object) {
  render(<AppWrapper />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  await screen.findByText('VEXA Rewards');
  goToHub(params);
}

const goToHub = (params?: object) =>
  act(() =>
    navigationRef.navigate(ScreenNames.tabOffers, { screen: ScreenNames.rewardsAndOffers, params }),
  );
const press = async (text: string) => fireEvent.press(await screen.findByText(text));

test('of two offers on one product the pressed one opens', async () => {
  await signIn('Robin');
  await openHub({ tab: 'offers' });
  await press('Wrap Meal After Eight');
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.yourOfferScreen),
  );
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    type: 'Offer',
    item: { promotionCode: 'OF-2004', posItemId: '3002' },
  });
});

test.each<[string, ModeType, string]>([
  ['address for a delivery', 'Delivery', ScreenNames.deliveryAddress],
  ['restaurant for a collection', 'ClickAndCollect', ScreenNames.findARestaurant],
])('redeeming a reward first asks for the %s', async (_, modeType, route) => {
  await signIn('Robin');
  act(() => useOrderModeAndServiceTypeStore.getState().setModeType(modeType));
  await openHub();
  await press('Free Kids Meal');
  await press('Redeem reward');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(route));
});

test('a reward that was redeemed at the counter is offered no more to whoever returns', async () => {
  const leaveAndReturn = switchApps();
  await signIn('Robin');
  await openHub();
  await press('Free Kids Meal');
  await screen.findByText('Redeem reward');

  const { rewards } = sandbox.control.world();
  rewards.M1001 = rewards.M1001?.filter(({ name }) => name !== 'Free Kids Meal');
  const refusal = { body: { data: null, errors: [{ message: 'Try later' }] } };
  sandbox.control.addFault({ path: PROMOTIONS, operation: 'GetRewards', answer: refusal });
  await leaveAndReturn();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.rewardsAndOffers),
  );
  expect(screen.queryByText('Free Kids Meal')).toBeNull();
});

test('sharing a reward without a connection tells what is missing', async () => {
  await signIn('Robin');
  await openHub();
  await press('Free Kids Meal');
  await screen.findByText('Share reward');
  act(() => listeners.forEach((listen) => listen(connection(false))));
  sandbox.control.addFault({ path: PROMOTIONS, drop: 'request', times: 99 });
  await press('Share reward');
  expect(await screen.findByText(/connection issues/i)).toBeOnTheScreen();
});

test.each([
  ['a reward', 'reward/R0', 'Free Soft Serve'],
  ['an offer', 'offer/O0', 'Latest Offers'],
])('a link to %s that has gone leads to those that are there', async (_, path, shown) => {
  await signIn('Robin');
  jest.spyOn(links, 'getInitialURL').mockResolvedValueOnce(`doduzar://offers/loyalty/${path}`);
  render(<AppWrapper />);
  expect(await screen.findByText(shown)).toBeOnTheScreen();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.rewardsAndOffers),
  );
});

test('a member without rewards is led to the offers, whether or not the address is confirmed', async () => {
  await signIn('Sam');
  await openHub();
  await press('View your exclusive offers');
  expect(await screen.findByText('You currently have no offers')).toBeOnTheScreen();
});

test('a tab can be asked for again after the member has left it', async () => {
  await signIn('Orla');
  await openHub({ tab: 'offers' });
  await screen.findByText('Latest Offers');
  await press('Rewards');
  await screen.findByText(/no free items/);
  goToHub({ tab: 'offers' });
  expect(await screen.findByText('Latest Offers')).toBeOnTheScreen();
});

test('an empty hub says so only once that is known, and a failure can be tried again', async () => {
  await act(removeUserAuth);
  await openHub();
  await screen.findByText('Sign up or log in');
  const fail = sandbox.control.holdAnswer({ path: PROMOTIONS, answer: { status: 500 }, times: 99 });
  await signIn('Robin');
  expect(await screen.findByRole('progressbar')).toBeOnTheScreen();
  expect(screen.queryByText(/no free items/)).toBeNull();

  fail();
  await screen.findByText(/gone really wrong/);
  expect(screen.queryByText('Your reward history')).toBeNull();
  await press('Offers');
  expect(screen.getByText(/gone really wrong/)).toBeOnTheScreen();
  expect(screen.queryByText(/no offers/)).toBeNull();
  await press('Rewards');
  sandbox.control.reset();
  await press('Try again');
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  expect(await screen.findByText('Free Soft Serve')).toBeOnTheScreen();
  expect(screen.getByText('Your reward history')).toBeOnTheScreen();
});

test('a member is asked for a confirmed address at each visit, and not in between', async () => {
  await signIn('Sam');
  await openHub();
  const closeReminder = async () => fireEvent.press(await screen.findByTestId('Button:Continue'));
  const readings = () => sandbox.control.requests('/dev/api/v1/members').length;
  const before = readings();
  await closeReminder();
  // Closing the reminder reads the member's record anew.
  await waitFor(() => expect(readings()).toBeGreaterThan(before));
  await waitFor(() => expect(screen.queryByTestId('Button:Continue')).not.toBeOnTheScreen());

  act(() => navigationRef.navigate(ScreenNames.tabHome));
  goToHub();
  await closeReminder();
});
