import { fireEvent, render, screen } from '@testing-library/react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { ConfigContext } from '#/core/config/ConfigProvider';
import { links } from '#/core/platform/otherApps/links';
import { VexaDeliveryCallRider } from '#/screens/recents/delivery/contact/VexaDeliveryCallRider';

import { syncedConfig } from '../../../../../jest/syncedConfig';

test('a call dials the rider with the extension, and is reported under both names of the order', () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  const trackEvent = jest.fn(async () => {});
  const config = syncedConfig({
    ordering: { vexaDelivery: { allowRiderContactStatuses: 'RiderNearby' } },
  });
  render(
    <ConfigContext value={config}>
      <EventTrackingContext value={createEventTracking([{ name: 'test', trackEvent }])}>
        <VexaDeliveryCallRider
          webOrderNumber="W1"
          orderStatus="RiderNearby"
          riderContact={{ name: 'Sam', phone: '+44 1632 960002', extension: '#21' }}
          externalId="M1"
          vexadOrderId="0015"
          restaurantId={101}
        />
      </EventTrackingContext>
    </ConfigContext>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Call rider' }));

  const call = {
    order_status: 'RiderNearby',
    rider_name: 'Sam',
    rider_phone_number: '+441632960002,21',
  };
  expect(openURL.mock.calls).toEqual([['tel://+441632960002,21']]);
  expect(trackEvent.mock.calls).toMatchObject([
    ['call_rider', { transactionID: 'W1', order_method: 'delivery', channel: 'app', ...call }],
    [
      'call_rider',
      {
        transaction_id: 'W1',
        external_id: 'M1',
        vexad_order_id: '0015',
        delivery_partner: 'Deliveroo',
        restaurant_id: 101,
        ...call,
      },
    ],
  ]);
});
