import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, TextInput } from 'react-native';

import { Alert, testIds, type AlertContent } from '#/ui-kit/components/modals/Alert';
import { closeModals } from '#/ui-kit/components/modals/openModals';

const closeAlert = jest.fn();
const showQRcodeModal = jest.fn();

function show(alert: Partial<AlertContent>, withQrCode = true) {
  render(
    <Alert
      alert={{ type: 'error', isVisible: true, header: 'Whoops!', buttonText: 'OK', ...alert }}
      closeAlert={closeAlert}
      showQRcodeModal={withQrCode ? showQRcodeModal : undefined}
    />,
  );
}

beforeEach(() => jest.clearAllMocks());

test.each([
  ['error', testIds.alertButton],
  ['success', testIds.alertButton],
  ['email_sent', testIds.emailSentButton],
  ['error_v2', testIds.errorV2Button],
] as const)('the button of "%s" closes it', (type, button) => {
  show({ type });
  fireEvent.press(screen.getByTestId(button));
  fireEvent.press(screen.getByTestId(testIds.closeCrossPressable));
  expect(closeAlert).toHaveBeenCalledTimes(2);
});

test('the QR code has its own button, which doesn’t close the alert itself', () => {
  show({ type: 'network', buttonText: 'Close', closeButtonText: 'Show your QR code' });
  fireEvent.press(screen.getByText('Show your QR code'));
  expect(showQRcodeModal).toHaveBeenCalledTimes(1);
  expect(closeAlert).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Close'));
  expect(closeAlert).toHaveBeenCalledTimes(1);
});

test('without `showQRcodeModal` the button for the QR code closes the alert', () => {
  show({ type: 'network', closeButtonText: 'Show your QR code' }, false);
  fireEvent.press(screen.getByTestId(testIds.noNetworkButton));
  expect(closeAlert).toHaveBeenCalledTimes(1);
});

test('the field in use has the keyboard back once the notice of a lost connection is gone', () => {
  const field = {} as ReturnType<typeof TextInput.State.currentlyFocusedInput>;
  const inUse = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void inUse.mockReset());
  const open = jest.spyOn(TextInput.State, 'focusTextInput').mockImplementation();
  show({ type: 'network' });
  expect(Keyboard.dismiss).toHaveBeenCalled();
  expect(open).not.toHaveBeenCalled();
  screen.unmount();
  expect(open).toHaveBeenCalledWith(field);
});

test('a link closes an alert, unless that comes first', () => {
  show({ comesFirst: true });
  act(closeModals);
  expect(closeAlert).not.toHaveBeenCalled();

  show({});
  act(closeModals);
  expect(closeAlert).toHaveBeenCalledTimes(1);
});

test('an alert without a button and a cross can’t be closed', () => {
  show({ type: 'processing', showButton: false, showCloseCross: false });
  expect(screen.getByText('Whoops!')).toBeOnTheScreen();
  expect(screen.queryAllByRole('button')).toEqual([]);
  // The screen reader's gesture for closing does the same as the back button.
  fireEvent(screen.getByText('Whoops!'), 'accessibilityEscape');
  expect(closeAlert).not.toHaveBeenCalled();
});
