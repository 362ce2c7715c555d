import { createNavigationContainerRef, createStaticNavigation } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { store } from '#/core/globalStore/store';
import { logger } from '#/core/logging/logger';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { RewardShareReceived } from '#/screens/loyalty/sharing/RewardShareReceived';

import { openServices } from '../../../../jest/openServices';
import { promotionsApp } from '../../../../jest/promotionsApp';
import { RoutePlaceholder } from '../../../../jest/RoutePlaceholder';
import { signIn } from '../../../../jest/signIn';

const PATH = '/dev/graphql/promotions';
const ORLA = 1;
const SAM = 2;

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.rewardsAndOffers]: RoutePlaceholder,
      [ScreenNames.rewardShareReceived]: RewardShareReceived,
    },
  }),
);
const navigation = createNavigationContainerRef<ParamListBase>();

const sandbox = openServices();

afterEach(() => void store.dispatch(userSlice.logout()));

const follow = (promotionCode?: string) =>
  void act(() => navigation.navigate(ScreenNames.rewardShareReceived, { promotionCode }));

function open(promotionCode?: string) {
  render(<Navigation ref={navigation} />, { wrapper: promotionsApp(logger) });
  follow(promotionCode);
}

const claims = () =>
  sandbox.control
    .requests(PATH)
    .filter(({ body }) => Object(body).operationName === 'ClaimReward')
    .map(({ body }) => Object(body).variables.promotionCode);

const expectReward = (highlightPromotionCode: string) =>
  waitFor(() =>
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: ScreenNames.rewardsAndOffers,
      params: { tab: 'rewards', highlightPromotionCode },
    }),
  );

test.each([
  ['that somebody else has claimed', 'RW-2001', /already expired or been claimed/],
  ['of which the service was never told', 'RW-2002', /Double check if the link/],
  ['that has expired', 'RW-2003', /already expired or been claimed/],
  ['of one’s own', 'RW-3001', /claim your own reward/],
  ['that the link has lost', undefined, /something went wrong with this link/],
])('a reward %s is refused with the reason', async (_, code, reason) => {
  const { rewards } = sandbox.control.world();
  rewards.M2001[0].status = 'Shared';
  rewards.M1002[0] = { ...rewards.M1002[0], promotionCode: 'RW-3001' };
  await signIn(sandbox, ORLA);
  open(code);

  expect(await screen.findByText(reason)).toBeOnTheScreen();
  expect(claims()).toEqual(code ? [code] : []);
  fireEvent.press(screen.getByText('See my offers'));
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: ScreenNames.rewardsAndOffers,
    params: { tab: 'offers' },
  });
});

test('a reward is the friend’s although the new list can’t be loaded', async () => {
  await signIn(sandbox, ORLA);
  const failure = { path: PATH, operation: 'GetRewards', times: 9, answer: { status: 500 } };
  sandbox.control.addFault(failure);
  open('RW-2001');
  await expectReward('RW-2001-S');
});

test('a reward is the friend’s although the service’s answer was lost', async () => {
  await signIn(sandbox, ORLA);
  sandbox.control.addFault({ path: PATH, operation: 'ClaimReward', drop: 'answer' });
  open('RW-2001');
  await expectReward('RW-2001-S');
});

test('a second friend’s link is followed after the first has failed, and each only once', async () => {
  await signIn(sandbox, ORLA);
  open('RW-2002');
  await screen.findByText('See my offers');
  follow('RW-2001');
  await expectReward('RW-2001-S');
  expect(claims()).toEqual(['RW-2002', 'RW-2001']);
});

test('a guest has the reward once signed in and confirmed, without another press', async () => {
  open('RW-2001');
  expect(await screen.findByText('Sign up or log in')).toBeOnTheScreen();

  const { externaluserid } = await signIn(sandbox, SAM);
  fireEvent.press(await screen.findByText('Continue'));
  expect(await screen.findByText(/isn’t verified yet/)).toBeOnTheScreen();
  expect(claims()).toEqual([]);

  sandbox.control.world().members[SAM].user.checkEmail = true;
  fireEvent.press(screen.getByText('Continue'));
  await expectReward('RW-2001-S');
  expect(sandbox.control.world().rewards[externaluserid]).toHaveLength(1);
});
