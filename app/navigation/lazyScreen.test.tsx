import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { restartApp } from '#/core/platform/app/restartApp';
import { lazyScreen } from '#/navigation/lazyScreen';
import { AlertProvider } from '#/providers/AlertProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { OnScreen } from '#/stories/OnScreen';

import { renderElementWithBasket } from '../../jest/renderWithBasket';

jest.mock('#/core/platform/app/restartApp', () => ({ restartApp: jest.fn() }));

let isBroken = true;

function Menu() {
  if (isBroken) throw new Error('Nothing to draw');
  return <Text>House Burger</Text>;
}

function open(fallback?: null) {
  // React logs every failure, even one that an error boundary handles.
  jest.spyOn(console, 'error').mockImplementation();
  isBroken = true;
  const Screen = lazyScreen(async () => Menu, fallback);
  renderElementWithBasket(
    <AlertProvider>
      <Text>The tabs</Text>
      <OnScreen>
        <Screen />
      </OnScreen>
      <AlertHost />
    </AlertProvider>,
  );
}

test('a screen that can’t be drawn says so, keeps the tabs, and can be drawn again', async () => {
  open();
  fireEvent.press(await screen.findByText('Try again'));
  // It failed again, so only a restart can help.
  fireEvent.press(await screen.findByText('Try again'));
  expect(restartApp).toHaveBeenCalled();
  expect(screen.getByText('The tabs')).toBeOnTheScreen();

  open();
  const tryAgain = await screen.findByText('Try again');
  isBroken = false;
  fireEvent.press(tryAgain);
  expect(await screen.findByText('House Burger')).toBeOnTheScreen();
});

test('what can’t open over a screen is told in an alert', async () => {
  open(null);
  expect(await screen.findByText(/can’t show this right now/)).toBeOnTheScreen();
  expect(screen.getByText('The tabs')).toBeOnTheScreen();
});
