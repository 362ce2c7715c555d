import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { useSettingsStore } from '#/core/config/settingsStore';
import { createSteps } from '#/screens/checkout/progress/createSteps';
import { OrderModal } from '#/screens/checkout/progress/OrderModal';
import type { OrderModalState } from '#/screens/checkout/progress/OrderModal';

const onComplete = jest.fn();
const onError = jest.fn();
const onPayAgain = jest.fn();

const modal = (order: OrderModalState | null) => (
  <OrderModal type="collect" order={order} {...{ onError, onPayAgain, onComplete }} />
);

function pass(seconds: number) {
  // A step's timer starts only when the step is drawn.
  for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('a success hurries the steps on from where they are, and is shown before the end', () => {
  const { rerender } = render(modal({ polling: true }));
  pass(20);
  expect(screen.getByText('Talking to the restaurant')).toBeOnTheScreen();

  rerender(modal({ orderNumber: 'W1' }));
  expect(screen.getByText('Talking to the restaurant')).toBeOnTheScreen();
  pass(2);
  expect(screen.getByText('Almost done...')).toBeOnTheScreen();
  pass(2);
  expect(screen.getByText('Got it! Order successful')).toBeOnTheScreen();
  expect(onComplete).not.toHaveBeenCalled();
  pass(1);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

test('without a success the last step stays; one that comes then shows at once', () => {
  const { rerender } = render(modal({ polling: true }));
  pass(60);
  expect(screen.getByText('Almost done...')).toBeOnTheScreen();
  rerender(modal({ orderNumber: 'W1' }));
  expect(screen.getByText('Got it! Order successful')).toBeOnTheScreen();
});

test.each<[OrderModalState, string, string]>([
  [{ error: 'payment', title: '', message: '' }, 'Payment failed', 'Return to Checkout'],
  [{ error: 'order', title: 'Order failed' }, 'Order failed', 'Return to Checkout'],
  [{ error: 'unknown', title: 'No Connection' }, 'No Connection', 'Go to Orders'],
])('%j says what has failed and leads on', (order, title, button) => {
  render(modal(order));
  expect(screen.getByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(button));
  expect(onError).toHaveBeenCalledTimes(1);
});

test.each([
  ['collect', '36', 9],
  ['collect', '7', 2],
  ['collect', 'soon', 2],
  ['delivery', '100', 20],
] as const)('a %s that usually takes "%s" has steps of %d s', (type, average, seconds) => {
  const { settings } = useSettingsStore.getState();
  const orderStatus = {
    collectCheckoutAverageDurationSeconds: average,
    deliveryCheckoutAverageDurationSeconds: average,
  };
  useSettingsStore.setState({ settings: { orderStatus } });
  const durations = createSteps(type).map((step) => step.durationInMilliseconds);
  useSettingsStore.setState({ settings });
  expect(new Set(durations)).toEqual(new Set([seconds * 1000]));
});
