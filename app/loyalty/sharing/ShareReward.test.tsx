import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { openShareSheet } from '#/core/platform/otherApps/shareSheet';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { ShareReward } from '#/loyalty/sharing/ShareReward';
import { PromotionsClientProvider } from '#/promotions/PromotionsClientProvider';

import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import { syncedConfig } from '../../../jest/syncedConfig';

jest.mock('#/core/platform/otherApps/shareSheet', () => ({ openShareSheet: jest.fn() }));

const reward = {
  name: 'Free Fries',
  promotionCode: 'RW-1002',
  image: 'fries.png',
  isReward: true,
  isShareable: true,
  // The end of a day in UTC, when British clocks show the next one.
  expiryDate: Date.UTC(2026, 6, 1, 23, 59, 59, 999),
};

const onError = jest.fn();
const logged = jest.spyOn(monitoring, 'info');
const sandbox = openServices();

beforeEach(async () => {
  jest.clearAllMocks();
  await signIn(sandbox);
});
afterEach(() => void store.dispatch(userSlice.logout()));

/** Presses the button of a reward, twice in a row. */
function share(changes: object, rewardSharing = 'true') {
  const settings = { graphql: { rewardsEndpoint: `${sandbox.origin}/dev/graphql/promotions` } };
  render(
    <Provider store={store}>
      <ConfigContext value={syncedConfig(settings, { loyaltySettings: { rewardSharing } })}>
        <UserProvider>
          <PromotionsClientProvider>
            <ShareReward reward={{ ...reward, ...changes }} text="Share" onError={onError} />
          </PromotionsClientProvider>
        </UserProvider>
      </ConfigContext>
    </Provider>,
  );
  fireEvent.press(screen.getByText('Share'));
  fireEvent.press(screen.getByText('Share'));
}

test('the link goes out once the service knows of it, and into no log', async () => {
  const isOnOffer = () => sandbox.control.world().rewards.M1001[1].isOnOffer;
  const seen: unknown[] = [];
  jest.mocked(openShareSheet).mockImplementation(async () => {
    seen.push(isOnOffer());
    return { action: 'dismissedAction' };
  });
  share({});
  await waitFor(() => expect(seen).toEqual([true]));

  const [[{ title, message }]] = jest.mocked(openShareSheet).mock.calls;
  expect(title).toBe('A reward for you: Free Fries, valid until 01/07/2026');
  expect(message).toMatch(/by 01\/07\/2026\. \S+promotionCode=RW-1002\S+$/);
  await waitFor(() => expect(logged).toHaveBeenCalledWith('Share dialog dismissed'));
  expect(JSON.stringify(logged.mock.calls)).not.toContain('RW-1002');
  expect(onError).not.toHaveBeenCalled();
});

test.each<[string, object, string?]>([
  ['that the service refuses', { promotionCode: 'RW-0900' }],
  ['without a picture', { image: '' }],
  ['that came from a friend', { isShareable: false }],
  ['while sharing is switched off', {}, 'false'],
])('a reward %s opens no share sheet', async (_, changes, isOn = 'true') => {
  share(changes, isOn);
  await waitFor(() => expect(onError).toHaveBeenCalled());
  expect(openShareSheet).not.toHaveBeenCalled();
});
