import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import type { AlertContextValue } from '#/providers/AlertProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { closeModals } from '#/ui-kit/components/modals/openModals';

import { pressTwice } from '../../../jest/pressTwice';

let calls: string[];
const callbacks = {
  onCloseCallback: () => void calls.push('close'),
  actionCallback: () => void calls.push('action'),
};

function AppWithAlerts({ children }: PropsWithChildren) {
  return (
    <AlertProvider>
      <AlertHost />
      {children}
    </AlertProvider>
  );
}

/** The functions of the first drawing, which a screen still holds after an `await`. */
function openApp(): AlertContextValue {
  return renderHook(useAlert, { wrapper: AppWithAlerts }).result.current;
}

beforeEach(() => {
  calls = [];
});

type Show = (alerts: AlertContextValue) => void;

test.each<[string, Show, Record<string, string[]>]>([
  [
    'an error',
    ({ displayAlert }) => displayAlert('error', callbacks),
    { Close: ['close'], Ok: ['close'] },
  ],
  [
    'an error with a picture never has a cross',
    ({ displayAlert }) => displayAlert('error_v2', { ...callbacks, showCloseCross: true }),
    { Ok: ['close'] },
  ],
  ['a wait', ({ displayAlert }) => displayAlert('processing', callbacks), {}],
  [
    'a question',
    ({ displayAlert }) =>
      displayAlert('warning_v2', { ...callbacks, buttonText: 'Yes', closeButtonText: 'No' }),
    { Yes: ['action'], No: ['close'] },
  ],
  [
    'unsaved changes',
    ({ displayAlert }) => displayAlert('form_dirty', callbacks),
    { 'Go back and save changes': ['close'], 'Leave without saving': ['close', 'action'] },
  ],
  [
    'no connection, for a guest',
    (alerts) => alerts.displayNoConnectionAlert(false, callbacks.actionCallback),
    { Close: [] },
  ],
  [
    'no connection, for a member',
    (alerts) => alerts.displayNoConnectionAlert(true, callbacks.actionCallback),
    { 'Show your QR Code': ['action'], Close: [] },
  ],
  [
    'an e-mail sent',
    (alerts) => alerts.displayEmailSentAlert('a@b.uk', callbacks.onCloseCallback),
    { OK: ['close'] },
  ],
  [
    'trouble at the start',
    (alerts) => alerts.displayHomeInfoAlert(callbacks.onCloseCallback),
    { 'Got it': ['close'] },
  ],
])('%s: each button closes the alert and runs its callbacks', (_, show, buttons) => {
  const alerts = openApp();
  act(() => show(alerts));
  expect(screen.queryAllByRole('button')).toHaveLength(Object.keys(buttons).length);

  for (const [name, expected] of Object.entries(buttons)) {
    calls = [];
    act(() => show(alerts));
    pressTwice(screen.getByRole('button', { name }));
    expect(calls).toEqual(expected);
    expect(screen.queryAllByRole('button')).toEqual([]);
  }
});

test.each([
  ['error', 'onCloseCallback', 'Yes'],
  ['form_dirty', 'actionCallback', 'Leave without saving'],
  ['success', 'actionCallback', 'Yes'],
  ['success', 'onCloseCallback', 'No'],
] as const)('a callback of "%s" can close alerts and show the next', (type, callback, button) => {
  const alerts = openApp();
  const closeAndShowNext = jest.fn(() => {
    alerts.closeAlert();
    alerts.displayAlert('error', { header: 'The next' });
  });
  act(() =>
    alerts.displayAlert(type, {
      buttonText: 'Yes',
      closeButtonText: 'No',
      [callback]: closeAndShowNext,
    }),
  );

  fireEvent.press(screen.getByRole('button', { name: button }));
  expect(closeAndShowNext).toHaveBeenCalledTimes(1);
  expect(screen.getByText('The next')).toBeOnTheScreen();
});

test.each([
  ['any', false, 0],
  ['one that comes first', true, 2],
])(
  'a link closes a result without an answer, unless that comes first: %s',
  (_, comesFirst, left) => {
    const alerts = openApp();
    act(() => alerts.displayAlert('success', { ...callbacks, comesFirst }));
    act(closeModals);
    expect(calls).toEqual([]);
    expect(screen.queryAllByRole('button')).toHaveLength(left);
  },
);

test.each([
  ['a wait that its caller ends', true],
  ['a wait that ends with a failure', false],
])('what comes first stays until it is closed, and the others follow: %s', (_, isClosed) => {
  const alerts = openApp();
  const show = (header: string, comesFirst = false) =>
    alerts.displayAlert('error', { header, comesFirst });
  act(() => {
    show('Order failed', true);
    const closeWait = alerts.displayAlert('processing', { header: 'Getting you ready' });
    if (isClosed) closeWait();
    show('Whoops!');
    show('Your other order hasn’t been placed', true);
  });

  for (const header of ['Order failed', 'Your other order hasn’t been placed', 'Whoops!']) {
    expect(screen.getByRole('header')).toHaveTextContent(header);
    pressTwice(screen.getByRole('button', { name: 'Ok' }));
  }
  expect(screen.queryAllByRole('button')).toEqual([]);
});
