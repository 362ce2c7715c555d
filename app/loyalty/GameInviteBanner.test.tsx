import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { GameInviteBanner } from '#/loyalty/GameInviteBanner';
import { PROMOTIONS_CONTEXT_DEFAULT, PromotionsContext } from '#/promotions/PromotionsProvider';
import type { InstantWinInviteStatus } from '#/promotions/promotionTypes';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { QrModalContext } from '#/providers/QrModalProvider';

import { syncedConfig } from '../../jest/syncedConfig';
import { createSettings } from '../../sandbox/data/remoteConfig';

const showQrCode = jest.fn();
const online = {
  isConnected: true,
  checkIfIsConnected: () => true,
  async showNoConnectionAlert() {},
};

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.home]: () => <GameInviteBanner screenName="homePage" />,
      [ScreenNames.oxbowHoldEmGame]: () => <Text>The branded game</Text>,
    },
  }),
);

function renderBanner(
  status?: InstantWinInviteStatus,
  features = {},
  settings = createSettings(),
  connection = online,
) {
  const invite = status ? { status, createdAt: 0, reward: null } : null;
  render(
    <ConfigContext value={syncedConfig(settings, features)}>
      <PromotionsContext value={{ ...PROMOTIONS_CONTEXT_DEFAULT, invite }}>
        <QrModalContext value={{ isVisible: false, showQrCode, hideQrCode() {} }}>
          <NetworkConnectionContext value={connection}>
            <Navigation />
          </NetworkConnectionContext>
        </QrModalContext>
      </PromotionsContext>
    </ConfigContext>,
  );
}

const branded = { enableOxbowHoldEmGame: 'true' };

test.each([
  ['a game to play', 'Pending', {}, 'arcade-play'],
  ['a game that was played', 'Accepted', {}, 'arcade-earn'],
  ['no invite', undefined, {}, 'arcade-earn'],
  ['the branded game', 'Pending', branded, 'zul-play'],
  ['the branded game without an invite', undefined, branded, 'zul-earn'],
] as const)('%s has a picture of its own', (_, status, features, picture) => {
  renderBanner(status, features);
  expect(JSON.stringify(screen.toJSON())).toContain(`/${picture}.svg`);
});

test('whoever has no game to play is shown their code for the counter', () => {
  renderBanner();
  fireEvent.press(screen.getByRole('button', { name: 'Show barcode' }));
  expect(showQrCode).toHaveBeenCalledTimes(1);
});

test('the branded game needs no invite', async () => {
  renderBanner(undefined, branded);
  fireEvent.press(screen.getByRole('button', { name: 'Play for a reward' }));
  expect(await screen.findByText('The branded game')).toBeVisible();
});

test('no game begins without a connection, for it could be neither seen nor won', () => {
  const showNoConnectionAlert = jest.fn(async () => {});
  const connection = { isConnected: false, checkIfIsConnected: () => false, showNoConnectionAlert };
  renderBanner('Pending', branded, createSettings(), connection);
  fireEvent.press(screen.getByRole('button', { name: 'Play for a reward' }));
  expect(showNoConnectionAlert).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('The branded game')).toBeNull();
});

test('without pictures in the settings there is no banner', () => {
  renderBanner('Pending', {}, { ...createSettings(), gameInviteImages: '' });
  expect(screen.queryByRole('button')).toBeNull();
});
