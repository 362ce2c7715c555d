import { fireEvent, render, screen } from '@testing-library/react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { isDelivery } from '#/orderState/orderTypes';
import { buildOrderStateBadge } from '#/screens/recents/buildOrderStateBadge';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const sandbox = openServices();

beforeAll(() => {
  EnvUtils.updateSettings({
    links: {
      orderUndeliverableFaqs: 'undeliverable',
      orderCancelledClickAndCollectFaqs: 'cancelled collection',
      orderCancelledDeliveryFaqs: 'cancelled delivery',
      orderRefundedClickAndCollectFaqs: 'refunded collection',
      orderRefundedDeliveryFaqs: 'refunded delivery',
    },
  });
});

const collected = { modeType: 'ClickAndCollect', serviceType: 'TakeAway' };
const delivered = { modeType: 'Delivery', serviceType: 'Delivery' };
const failed = { ...delivered, status: 'Cancelled', deliveryStatus: 'Undeliverable' };

test.each([
  [failed, 'Undeliverable', 'undeliverable', 'view_undeliverable_faq'],
  [
    { ...collected, status: 'Cancelled' },
    'Order Cancelled',
    'cancelled collection',
    'view_cancelled_faq',
  ],
  [
    { ...delivered, status: 'Cancelled' },
    'Order Cancelled',
    'cancelled delivery',
    'view_cancelled_faq',
  ],
  [
    { ...collected, status: 'Refunded' },
    'Refund Issued',
    'refunded collection',
    'view_refunded_faq',
  ],
  [{ ...delivered, status: 'Refunded' }, 'Refund Issued', 'refunded delivery', 'view_refunded_faq'],
])('%j says "%s" and leads to the article "%s"', (order, badge, uri, event) => {
  const navigate = jest.fn();
  const trackEvent = jest.fn(async () => {});
  const Services = deliveryServices(sandbox);
  render(
    <Services>
      <EventTrackingContext value={createEventTracking([{ name: 'test', trackEvent }])}>
        {buildOrderStateBadge({ ...order, webordernumber: 'W1' }, { navigate })}
      </EventTrackingContext>
    </Services>,
  );
  expect(screen.getByText(badge)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('link'));
  expect(navigate).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ title: 'FAQS', uri }),
  );
  const report = {
    order_status: order.status,
    order_method: isDelivery(order.modeType) ? 'delivery' : 'collect',
    service_type: isDelivery(order.modeType) ? 'delivery' : 'take_away',
    transaction_id: 'W1',
  };
  expect(trackEvent.mock.calls).toMatchObject([[event, report]]);
});
