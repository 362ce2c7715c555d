import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { retryLinkOptions } from '#/promotions/PromotionsClientProvider';
import { usePromotions } from '#/promotions/PromotionsProvider';

import { openServices } from '../../jest/openServices';
import { promotionsApp } from '../../jest/promotionsApp';
import { signIn } from '../../jest/signIn';
import { switchApps } from '../../jest/switchApps';
import type { Fault } from '../../sandbox/control';
import { createRestaurants } from '../../sandbox/data/restaurants';

const PATH = '/dev/graphql/promotions';
const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

const logger = { logMessage: jest.fn(), logError: jest.fn() };
const sandbox = openServices();

beforeEach(() => {
  jest.clearAllMocks();
  // No waits between tries.
  jest.spyOn(retryLinkOptions, 'delay').mockReturnValue(0);
});
afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

async function renderPromotions() {
  await signIn(sandbox);
  const { result } = renderHook(usePromotions, { wrapper: promotionsApp(logger) });
  await waitFor(() => expect(result.current.activeRewards).not.toEqual([]));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

const sent = (operationName: string) =>
  sandbox.control.requests(PATH).filter(({ body }) => Object(body).operationName === operationName);
const names = (items: { name: string }[]) => items.map(({ name }) => name);

test('a verified member has offers, rewards, a history and an invite, until they sign out', async () => {
  const result = await renderPromotions();
  expect(result.current).toMatchObject({
    activeRewards: [{ id: 'RW-1001', isNew: true }, { id: 'RW-1002' }, { id: 'RW-1003' }],
    pastRewards: [{ id: 'RW-0900' }, { id: 'RW-0800' }],
    invite: { status: 'Pending', reward: { promotionId: '21271' } },
  });
  expect(names(result.current.offers)).toEqual([
    'Meal for Two',
    'Midweek Wrap Meal',
    'Crispy Chicken Night',
    'Wrap Meal After Eight',
    'Delivered for Two',
  ]);

  act(() => void store.dispatch(userSlice.logout()));
  const nothing = { activeRewards: [], menuRewards: [], pastRewards: [], offers: [], invite: null };
  expect(result.current).toMatchObject(nothing);
  sandbox.control.reset();

  await signIn(sandbox, 0, { checkEmail: false });
  expect(await act(() => result.current.refreshRewards?.())).toBeUndefined();
  await act(() => result.current.refetchInvite());
  expect(result.current).toMatchObject({ ...nothing, isLoading: false });
  expect(sandbox.control.requests(PATH)).toEqual([]);
  expect(logger.logError).not.toHaveBeenCalled();
});

test('a reward whose last day ends while the app is open leaves the list', async () => {
  const leaveAndReturn = switchApps();
  const result = await renderPromotions();
  const fries = sandbox.control.world().rewards.M1001[1];
  expect(names(result.current.activeRewards)).toContain(fries.name);

  jest.useFakeTimers({ now: Date.now() + DAY, doNotFake: ['nextTick', 'setImmediate'] });
  await leaveAndReturn();
  fries.status = 'Expired';
  act(() => jest.advanceTimersByTime(MINUTE));
  jest.useRealTimers();
  await waitFor(() => expect(names(result.current.activeRewards)).not.toContain(fries.name));
});

test('with loyalty switched off nothing shows of what was loaded before', async () => {
  const result = await renderPromotions();
  expect(result.current.offers).not.toEqual([]);
  const { features, updatePartialFeatures, setFeatures } = useFeaturesStore.getState();
  act(() => updatePartialFeatures({ loyalty: 'false' }));
  expect(result.current).toMatchObject({ activeRewards: [], offers: [], invite: null });
  act(() => setFeatures(features ?? {}));
});

test('choosing a restaurant in another country asks for the promotions there', async () => {
  await renderPromotions();
  const irish = { ...createRestaurants()[0], countryCode: 'ie' };
  act(() => {
    useRestaurantsStore.getState().setRestaurant('ClickAndCollect', irish, Infinity);
    useLocalisedRestaurantsStore.getState().setLocalisedCollectRestaurant(irish.refid);
    useOrderModeAndServiceTypeStore.getState().setModeType('ClickAndCollect');
  });
  await waitFor(() => expect(sent('GetRewards')).toHaveLength(2));
  const countries = sent('GetRewards').map(({ body }) => Object(body).variables.countryCode);
  expect(countries).toEqual(['GB', 'IE']);
});

test('an accepted invite is answered with the reward won, which a refresh shows', async () => {
  const result = await renderPromotions();
  await act(() => result.current.acceptInvite());

  const won = result.current.inviteResponse?.acceptInvite;
  expect(won).toMatchObject({ status: 'Accepted', promotionCode: 'RW-9001' });
  expect(result.current.invite).toBeNull();

  const rewards = await act(() => result.current.refreshRewards?.());
  expect(names(rewards ?? [])).toHaveLength(4);
  // Whoever is sent the reward reads the same last day as on its tile.
  const listed = rewards?.find(({ promotionCode }) => promotionCode === 'RW-9001');
  expect(won?.expiryDate).toBe(listed?.expiryDate);
  expect(result.current.activeRewards).toEqual(rewards);

  act(() => void store.dispatch(userSlice.logout()));
  expect(result.current.inviteResponse).toBeNull();
});

test('a reload asks anew while an older answer is still on its way', async () => {
  await signIn(sandbox);
  const body = { data: { activeRewards: [], pastRewards: null } };
  sandbox.control.addFault({ path: PATH, operation: 'GetRewards', delay: 1000, answer: { body } });
  const { result } = renderHook(usePromotions, { wrapper: promotionsApp(logger) });
  await waitFor(() => expect(sent('GetRewards')).toHaveLength(1));

  const rewards = await act(() => result.current.refreshRewards?.());
  expect(names(rewards ?? [])).toHaveLength(3);
});

test('an invite whose answer is lost is accepted once, and the failure told and forgotten', async () => {
  const result = await renderPromotions();
  sandbox.control.addFault({ path: PATH, drop: 'answer' });
  await act(() => expect(result.current.acceptInvite()).rejects.toThrow());

  expect(sent('AcceptInvite')).toHaveLength(1);
  expect(logger.logMessage).toHaveBeenCalledWith('Accept Invite Mutation Error');
  expect(result.current).toMatchObject({ acceptInviteError: false, inviteResponse: null });
});

test.each<[string, Fault['answer'], number]>([
  ['fails by itself is asked once', { status: 500 }, 1],
  ['is out of reach is asked six times', { status: 503 }, 6],
])('a service that %s', async (_, answer, times) => {
  const result = await renderPromotions();
  const before = result.current.activeRewards;
  sandbox.control.reset();
  sandbox.control.addFault({ path: PATH, answer, times: 9 });

  await act(() => expect(result.current.refreshRewards?.()).rejects.toThrow());
  expect(sent('GetRewards')).toHaveLength(times);
  await waitFor(() => expect(result.current.getPromotionsError).toBe(true));
  expect(result.current.activeRewards).toEqual(before);
  expect(logger.logMessage).toHaveBeenCalledWith('Get Rewards Error');
});
