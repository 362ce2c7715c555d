import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { monitoring } from '#/core/platform/sdks/monitoring';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { RecentOrdersContext } from '#/orders/recent/RecentOrdersProvider';
import {
  useVexaDeliveryLiveOrder,
  useVexaDeliveryRecentOrder,
  useVexaDeliveryRecentOrders,
} from '#/orders/tracking/deliveryTracking';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const PATH = '/dev/graphql/delivery';
const ON_ITS_WAY = 'W100015';

const sandbox = openServices();

afterEach(() => jest.restoreAllMocks());

const questions = () => sandbox.control.requests(PATH).length;

/** Sends an event as the service does: with null for every field that has not changed. */
const publish = (event: Record<string, unknown>) =>
  sandbox.control.publish('delivery', 'subscribeToStateChange', { id: ON_ITS_WAY, ...event });

function follow(webOrderNumber = ON_ITS_WAY) {
  const steps: string[] = [];
  const Services = deliveryServices(sandbox);
  const orders = {
    setOrderCancelled: (id: string) => void steps.push(`${id} is cancelled`),
    removeFromLiveOrders: (id: string, { status, deliveryStatus }: RecentOrderSummary) =>
      void steps.push(`${id} leaves: ${status}, ${deliveryStatus}`),
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <RecentOrdersContext value={orders as never}>{children}</RecentOrdersContext>
    </Services>
  );
  const { result, unmount } = renderHook(
    () => ({
      details: useVexaDeliveryLiveOrder({ webOrderNumber }),
      past: useVexaDeliveryRecentOrder({ webOrderNumber }),
      ...useVexaDeliveryRecentOrders(),
    }),
    { wrapper },
  );
  return { result, steps, unmount };
}

async function followUntilTold() {
  const followed = follow();
  await waitFor(() => expect(followed.result.current.details).toBeTruthy());
  await waitFor(() => expect(publish({})).toBe(1));
  return followed;
}

test('an event changes what it names, and a rider who gave the order back is gone', async () => {
  const { result } = await followUntilTold();
  const before = result.current.details;
  act(() => void publish({ orderStatus: 'RiderNearby' }));
  await waitFor(() =>
    expect(result.current.details).toEqual({ ...before, orderStatus: 'RiderNearby' }),
  );
  expect(before).toMatchObject({ partner: 'Deliveroo', dropoffVerification: { pinCode: '4071' } });

  publish({ orderStatus: 'RiderUnassigned' });
  await waitFor(() => expect(result.current.details?.riderContact).toBeNull());
});

test('an answer from before an event, or from before the subscription, is not the last word', async () => {
  const delivery = sandbox.control.world().deliveries[ON_ITS_WAY];
  const answerNow = () => ({
    body: { data: { getOrder: { deliveredAt: null, deliveryProof: null, ...delivery } } },
  });
  sandbox.control.addFault({ path: PATH, answer: answerNow() });
  delivery.orderStatus = 'RiderArrived';
  const { result } = await followUntilTold();
  await waitFor(() => expect(result.current.details?.orderStatus).toBe('RiderArrived'));

  sandbox.control.addFault({ path: PATH, times: 2, delay: 200, answer: answerNow() });
  const asked = questions();
  act(() => result.current.refresh());
  await waitFor(() => expect(questions()).toBe(asked + 2));
  publish({ orderStatus: 'RiderNearby' });
  await waitFor(() => expect(result.current.details?.orderStatus).toBe('RiderNearby'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(result.current.details?.orderStatus).toBe('RiderNearby');
});

test.each([
  [['RiderArrived', 'Recalled'], []],
  [['Delivered'], [`${ON_ITS_WAY} leaves: Complete, Delivered`]],
  [['Failed'], [`${ON_ITS_WAY} leaves: Cancelled, Undeliverable`]],
  [
    ['Cancelled', 'Refunded'],
    [
      `${ON_ITS_WAY} is cancelled`,
      `${ON_ITS_WAY} leaves: Cancelled, Cancelled`,
      `${ON_ITS_WAY} leaves: Refunded, Delivered`,
    ],
  ],
])('after %j', async (statuses, expected) => {
  const { result, steps } = await followUntilTold();
  statuses.forEach((orderStatus) => publish({ orderStatus }));
  await waitFor(() => expect(result.current.details?.orderStatus).toBe(statuses.at(-1)));
  expect(steps).toEqual(expected);
});

test('a delivery that could not be read is asked for again', async () => {
  sandbox.control.addFault({ path: PATH, times: 3, answer: { status: 500 } });
  const { result } = follow();
  await waitFor(() => expect(result.current.details).toBeTruthy());
});

test('each refresh asks once, and a failed one leaves the details as they were', async () => {
  const { result } = follow();
  // The screen refreshes as soon as it shows.
  act(() => result.current.refresh());
  await waitFor(() => expect(result.current.past).toBeTruthy());
  await waitFor(() => expect(result.current.details).toBeTruthy());
  await waitFor(() => expect(publish({})).toBe(1));
  await waitFor(() => expect(questions()).toBeGreaterThan(2));
  // One for the past order, one for the live one and another as it is followed.
  expect(questions()).toBe(3);

  const { details } = result.current;
  const addError = jest.spyOn(monitoring, 'addError');
  sandbox.control.addFault({ path: PATH, times: 2, answer: { status: 500 } });
  act(() => result.current.refresh());
  await waitFor(() => expect(addError).toHaveBeenCalledTimes(2));
  expect(result.current.details).toEqual(details);

  // The customer has put the phone's clock back since.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now - 3_600_000);
  sandbox.control.world().deliveries[ON_ITS_WAY].orderStatus = 'RiderNearby';
  act(() => result.current.refresh());
  await waitFor(() => expect(result.current.details?.orderStatus).toBe('RiderNearby'));
});
