import type { WebSocketRoute } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { test } from './harness/test';

const ON_ITS_WAY = 'W100015';

test('a delivery goes on by itself after its connection was cut, and ends in the history', async ({
  page,
  services,
}) => {
  const sockets: WebSocketRoute[] = [];
  await page.routeWebSocket(/graphql\/delivery\/realtime/, (socket) => {
    socket.connectToServer();
    sockets.push(socket);
  });
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[5]));
  await page.getByRole('tab', { name: 'Orders' }).click();
  await page.getByText('Your order is out for delivery').waitFor();
  const card = page.getByTestId('RecentOrder:LiveOrderWrapper').filter({ hasText: '#V100015' });
  await card.getByText('View Complete Order Details').click();
  await page.getByText('Your order #V100015').waitFor();
  await page.getByRole('button', { name: 'Close' }).click();

  const publish = (orderStatus: string) =>
    services.publish('delivery', 'subscribeToStateChange', { id: ON_ITS_WAY, orderStatus });
  async function publishOnceHeard(orderStatus: string) {
    while (publish(orderStatus) === 0) await page.waitForTimeout(100);
  }
  await publishOnceHeard('Accepted');
  // From then on the phone knows that it is connected, too.
  await page.getByText('Your order is out for delivery').waitFor({ state: 'hidden' });

  // This change is not published.
  services.world().deliveries[ON_ITS_WAY].orderStatus = 'RiderArrived';
  await sockets[0].close();
  await page.getByText('Rider on route to restaurant').waitFor();

  await publishOnceHeard('Delivered');
  await page.getByText('Order number #V100015').waitFor();
  // The tab can't forget the route of the sockets, so the next test gets another.
  await page.context().close();
});

test('a delivery goes on when its events have stopped without a word', async ({
  page,
  services,
  clock,
}) => {
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[5]));
  await page.getByRole('tab', { name: 'Orders' }).click();
  await page.getByText('Your order is out for delivery').waitFor();
  while (services.publish('delivery', 'subscribeToStateChange', { id: ON_ITS_WAY }) === 0) {
    await page.waitForTimeout(100);
  }

  services.world().deliveries[ON_ITS_WAY].orderStatus = 'RiderArrived';
  await clock.fastForward('00:25');
  await page.getByText('Rider on route to restaurant').waitFor();
});

test('a delivery that fails says so as it leaves for the history', async ({ page, services }) => {
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[5]));
  await page.getByRole('tab', { name: 'Orders' }).click();
  await page.getByText('Your order is out for delivery').waitFor();
  const failure = { id: ON_ITS_WAY, orderStatus: 'Failed' };
  while (services.publish('delivery', 'subscribeToStateChange', failure) === 0) {
    await page.waitForTimeout(100);
  }
  await page.getByRole('alert').getByText('Undeliverable', { exact: true }).waitFor();
});
