import { createStaticNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { ArcadeVideo, testIds } from '#/screens/ArcadeVideo/ArcadeVideo';

import { openServices } from '../../../jest/openServices';
import { pressTwice } from '../../../jest/pressTwice';
import { promotionsApp } from '../../../jest/promotionsApp';
import { signIn } from '../../../jest/signIn';
import { createInvite } from '../../../sandbox/data/rewards';

const PATH = '/dev/graphql/promotions';
const App = promotionsApp({ logMessage: jest.fn(), logError: jest.fn() });

const sandbox = openServices();

afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

function Offers() {
  return <Text>{JSON.stringify(useRoute().params)}</Text>;
}

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: { [ScreenNames.rewardsAndOffers]: Offers, [ScreenNames.arcadeVideo]: ArcadeVideo },
  }),
);

/** Opens the game once the member's promotions are loaded, as its banner does. */
function Game({ wins }: { wins: boolean }) {
  const { invite } = usePromotions();
  const [hasBegun, setHasBegun] = useState(false);
  if (invite && !hasBegun) setHasBegun(true);
  const { reward } = createInvite(wins);
  const routes = [{ name: ScreenNames.arcadeVideo, params: { reward } }];
  return hasBegun ? <Navigation initialState={{ routes }} /> : null;
}

const endClip = (event = 'end') => fireEvent(screen.getByTestId(testIds.video), event, 'Broken');

async function pullPlunger() {
  fireEvent(screen.getByRole('button', { name: 'Pull the plunger' }), 'accessibilityAction');
  const intro = screen.getByTestId(testIds.video).props.source;
  await waitFor(() => expect(screen.getByTestId(testIds.video).props.source).not.toBe(intro));
}

async function openGame(wins = true) {
  await signIn(sandbox);
  render(
    <App>
      <Game wins={wins} />
    </App>,
  );
  await screen.findByTestId(testIds.video);
}

async function playToEnd(wins = true) {
  await openGame(wins);
  endClip();
  await pullPlunger();
  endClip();
}

const press = async (name: string) => fireEvent.press(await screen.findByText(name));
const sent = (operation: string) =>
  sandbox.control.requests(PATH).filter(({ body }) => Object(body).operationName === operation);
const fail = (operation: string, times: number) =>
  sandbox.control.addFault({ path: PATH, operation, times, answer: { status: 500 } });

test('a game with a reward is won, and leads to it', async () => {
  await playToEnd();
  await press('Check it out');
  expect(
    await screen.findByText('{"tab":"rewards","highlightPromotionCode":"RW-9001"}'),
  ).toBeVisible();
  expect(sent('AcceptInvite')).toHaveLength(1);
});

test('a game without a reward is lost, which uses up the invite', async () => {
  await playToEnd(false);
  await waitFor(() => expect(sent('AcceptInvite')).toHaveLength(1));
  await press('Better luck next time');
  expect(await screen.findByText('{"tab":"offers"}')).toBeVisible();
});

test('clips that do not play are skipped', async () => {
  await openGame();
  endClip('error');
  await pullPlunger();
  endClip('error');
  expect(await screen.findByText('You’ve won!')).toBeVisible();
});

test('a claim that succeeds at the second try shows a win', async () => {
  fail('AcceptInvite', 1);
  await playToEnd();
  await press('Check it out');
  await waitFor(() => expect(sent('AcceptInvite')).toHaveLength(2));
  await press('Check it out');
  expect(await screen.findByText(/RW-9001/)).toBeVisible();
});

test('a reward is won although the answer was lost', async () => {
  sandbox.control.addFault({ path: PATH, operation: 'AcceptInvite', drop: 'answer' });
  await playToEnd();
  await screen.findByText('Check it out');
  await waitFor(() => {
    // The first press may come before it is known that the invite is used up.
    const button = screen.queryByText('Check it out');
    if (button) fireEvent.press(button);
    expect(screen.getByText('{"tab":"rewards"}')).toBeVisible();
  });
});

test('a claim that keeps failing is tried three times more, then the game is left', async () => {
  fail('AcceptInvite', 4);
  await playToEnd();
  await press('Check it out');
  pressTwice(await screen.findByText('Try again'));
  await press('Go back');
  expect(await screen.findByText('{"tab":"rewards"}')).toBeVisible();
  expect(sent('AcceptInvite')).toHaveLength(4);
});

test('a reward that can not be shared three times is kept', async () => {
  const { features, updatePartialFeatures, setFeatures } = useFeaturesStore.getState();
  updatePartialFeatures({ loyaltySettings: { rewardSharing: 'true' } });
  fail('InitiateShareReward', 3);
  await playToEnd();
  await screen.findByText('Share reward');
  await waitFor(() => {
    const share = screen.queryByText(/Share reward|Try again/);
    // A press is ignored while the last one is under way.
    if (share && sent('InitiateShareReward').length < 3) fireEvent.press(share);
    expect(screen.getByText(/RW-9001/)).toBeVisible();
  });
  expect(sent('InitiateShareReward')).toHaveLength(3);
  act(() => setFeatures(features ?? {}));
});
