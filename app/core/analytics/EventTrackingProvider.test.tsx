import { renderHook } from '@testing-library/react-native';

import { EventTrackingProvider, useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { getPriceAsFloat } from '#/core/analytics/getPriceAsFloat';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useUsabillaInitialisationStore } from '#/core/feedback/initialisationStore';
import * as platform from '#/core/platform/app/platformName';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

function startTracking(events: Record<string, unknown> = { mparticle: 'true', usabilla: 'true' }) {
  useFeaturesStore.getState().setFeatures({ events });
  const { result } = renderHook(useEventTracker, { wrapper: EventTrackingProvider });
  sdkCalls.length = 0;
  return result.current;
}

/** The calls that reached the SDKs, as pairs of operation and first detail. */
const told = () => sdkCalls.map(({ operation, details }) => [operation, details[0]]);

beforeEach(() => useUsabillaInitialisationStore.getState().setIsInitialised());

test.each([
  ['both', { mparticle: 'true', usabilla: 'true' }, ['customEvent', 'sendEvent']],
  ['one', { mparticle: 'true' }, ['customEvent']],
  ['none, as only the text "true" is on', { mparticle: true, usabilla: 'TRUE' }, []],
])('events go to the services that are on: %s', (_, features, operations) => {
  startTracking(features).trackEvent('menu_load');
  expect(sdkCalls.map(({ operation }) => operation)).toEqual(operations);
});

test('every event names the current screen, even if its sender names another', () => {
  const { trackScreenView, trackEvent, trackButtonClick } = startTracking();
  trackScreenView('basket');
  sdkCalls.length = 0;

  trackEvent('nav_back', { channel: 'kiosk', screenName: 'menu', product_id: null });
  trackButtonClick('add_to_order');
  trackButtonClick('');

  expect(sdkCalls.map(({ details }) => details)).toEqual([
    ['nav_back', 'other', { channel: 'kiosk', user_logged_in: false, screenName: 'basket' }],
    ['basket_nav_back'],
    ['button_click', 'other', { actionName: 'add_to_order', screenName: 'basket' }],
    ['basket_button_click_add_to_order'],
  ]);
});

test('a screen counts once until another is viewed, and again when it shows again', () => {
  const { trackScreenView, trackPreviousScreenView } = startTracking();
  expect(['menu', 'menu', 'qr_code'].map(trackScreenView)).toEqual(['', undefined, 'menu']);
  trackPreviousScreenView();
  trackPreviousScreenView();
  expect(told().map(([, name]) => name)).toEqual(['menu', 'qr_code', 'menu', 'qr_code']);
});

test('a purchase tells how the order came about, once', async () => {
  const { trackPurchaseEvent } = startTracking({ mparticle: 'true' });
  const { setInception, addActiveOrder } = useOrderInceptionStore.getState();
  setInception('reorder');
  addActiveOrder('W1');
  const items = [
    { name: 'Wings', posItemId: 7, price: '50p' },
    { name: 'Dip', posItemId: 8, price: 'FREE' },
  ];

  await trackPurchaseEvent({
    webordernumber: 'W1',
    refid: '12',
    payment: { total: '0.50' },
    items,
  });

  const attributes = {
    affiliation: '12',
    value: '0.50',
    transaction_id: 'W1',
    source: 'reorder',
    currency: 'GBP',
  };
  expect(sdkCalls.map(({ details }) => details)).toEqual([
    ['order_check_in', 'other', attributes],
    [
      {
        action: 'purchase',
        products: [
          { name: 'Wings', sku: '7', price: 0.5, quantity: 1 },
          { name: 'Dip', sku: '8', price: 0, quantity: 1 },
        ],
        transactionAttributes: attributes,
        customAttributes: { source: 'reorder' },
        currency: 'GBP',
      },
    ],
  ]);
  expect(useOrderInceptionStore.getState()).toMatchObject({
    inception: 'standard',
    activeOrders: {},
  });
});

test.each([
  ['£1,234.50', 1234.5],
  ['-50p', -0.5],
  [2.49, 2.49],
  [null, 0],
])('the price %p is reported as %p', (price, amount) => {
  expect(getPriceAsFloat(price)).toBe(amount);
});

test('lists reach the Android SDK as texts, as it accepts no lists', () => {
  jest.replaceProperty(platform, 'platformName', 'android');
  startTracking({ mparticle: 'true' }).trackEvent('search', { ids: [1, 2], none: [], count: 0 });
  expect(sdkCalls[0].details[2]).toMatchObject({ ids: '( 1, 2 )', none: '(  )', count: 0 });
});
