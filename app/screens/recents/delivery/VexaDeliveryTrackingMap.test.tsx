import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { delay } from '#/core/time/delay';
import { useVexaDeliveryRecentOrders } from '#/orders/tracking/deliveryTracking';
import {
  VexaDeliveryTrackingMap,
  VexaDeliveryTrackingMapTestId as page,
} from '#/screens/recents/delivery/VexaDeliveryTrackingMap';

const FAILURE = /error loading the tracking map, pull down the screen to refresh/;

test('a map that failed to load says so until the orders are refreshed', async () => {
  const orders = renderHook(useVexaDeliveryRecentOrders);
  render(<VexaDeliveryTrackingMap mapWebViewUrl="https://map.example" orderStatus="RiderNearby" />);
  const failure = { code: -2, description: 'No connection' };
  fireEvent(screen.getByTestId(page), 'error', { nativeEvent: failure });
  expect(screen.getByText(FAILURE)).toBeOnTheScreen();

  await act(() => delay(5));
  act(() => orders.result.current.refresh());
  expect(screen.queryByText(FAILURE)).toBeNull();
  expect(screen.getByTestId(page)).toBeOnTheScreen();
});

test.each([
  ['javascript:alert(1)', 'RiderNearby'],
  ['https://map.example', 'RiderArrived'],
] as const)('there is no map of %s while the status is %s', (mapWebViewUrl, orderStatus) => {
  render(<VexaDeliveryTrackingMap mapWebViewUrl={mapWebViewUrl} orderStatus={orderStatus} />);
  expect(screen.queryByTestId(page)).toBeNull();
});
