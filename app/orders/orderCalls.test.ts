import { setTokens } from '#/core/member/sessionStorage';
import { restGet } from '#/core/rest/restRequest';
import { toServerTime } from '#/core/rest/serverTime';
import { delay } from '#/core/time/delay';
import { getOrderDetail, getOrderStatus, loadRecents, packOrder } from '#/orders/orderCalls';

import { openServices } from '../../jest/openServices';

const webOrderNumber = 'W100234';
const externalUserId = 'M1001';

const sandbox = openServices();

beforeAll(async () => {
  await setTokens({ token: 'short', permanentToken: `permanent-token-${externalUserId}` });
  await restGet('/ping');
});

const checkIn = (orderNumber: string) =>
  packOrder({
    orderNumber,
    totalAmount: '13.87',
    serviceType: 'TakeAway',
    locationInformation: {
      origin: 'App',
      isLocationFeatureEnabled: false,
      isPermissionGranted: false,
      isWarningModalShown: false,
    },
  });

test('a check-in sets the restaurant to work', async () => {
  await checkIn(webOrderNumber);
  const ask = async () => (await getOrderStatus({ externalUserId, webOrderNumber })).customerStatus;
  expect([await ask(), await ask()]).toEqual(['Recalling', 'Recalled']);

  const [{ body }] = sandbox.control.requests(`/dev/api/v3/baskets/${webOrderNumber}/recall`);
  expect(body).toMatchObject({ orderNumber: webOrderNumber, serviceType: 'TakeAway' });
});

test('an order’s status tells the services’ time', async () => {
  sandbox.control.world().minutesAhead = 60;
  await getOrderStatus({ externalUserId, webOrderNumber });
  // To ten seconds.
  expect(toServerTime(0)).toBeCloseTo(60 * 60_000, -4);
});

test('a refusal reaches the caller as the service worded it', async () => {
  await expect(checkIn('W1')).rejects.toEqual({
    error: true,
    status: 404,
    message: '404.orderNotFound',
  });
});

test('an answer that the phone slept with doesn’t tell the services’ time', async () => {
  const path = `/dev/api/v3/baskets/${webOrderNumber}/status`;
  const wakeUp = sandbox.control.holdAnswer({ path });
  const timeBefore = toServerTime(0);
  const status = getOrderStatus({ webOrderNumber });
  while (sandbox.control.requests(path).length === 0) await delay(10);
  const later = Date.now() + 25 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  wakeUp();
  await status;
  clock.mockRestore();
  expect(toServerTime(0)).toBe(timeBefore);
});

test('an order without the fields that the app needs counts as no answer', async () => {
  const path = `/dev/api/v3/baskets/${externalUserId}/orders/${webOrderNumber}`;
  sandbox.control.addFault({ path, answer: { body: {} } });
  await expect(
    getOrderDetail({ externaluserid: externalUserId, webordernumber: webOrderNumber }),
  ).rejects.toMatchObject({ error: true });
});

test('without a member there are no recent orders, and the service is not asked', async () => {
  expect(await loadRecents('')).toBeUndefined();
  expect(sandbox.control.requests()).toEqual([]);
});
