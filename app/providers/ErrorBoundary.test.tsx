import { fireEvent, render, screen } from '@testing-library/react-native';

import { restartApp } from '#/core/platform/app/restartApp';
import { ErrorBoundary } from '#/providers/ErrorBoundary';

jest.mock('#/core/platform/app/restartApp', () => ({ restartApp: jest.fn() }));

function BrokenScreen(): never {
  throw new Error('Nothing to draw');
}

test('a screen that fails to be drawn leaves a way to start again', () => {
  // React logs every failure, even one that an error boundary handles.
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <ErrorBoundary>
      <BrokenScreen />
    </ErrorBoundary>,
  );

  fireEvent.press(screen.getByText('Restart your app'));
  expect(restartApp).toHaveBeenCalled();
});
