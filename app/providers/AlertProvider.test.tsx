import { act, renderHook } from '@testing-library/react-native';

import { AlertProvider, useAlert } from '#/providers/AlertProvider';

test('the returned function closes its own alert, and no other', () => {
  const { result } = renderHook(useAlert, { wrapper: AlertProvider });
  const onClose = jest.fn();
  const closes: (() => void)[] = [];
  const show = () => void closes.push(result.current.displayNoInternetAlert(onClose));
  act(show);
  act(show);
  const [closeFirst, closeSecond] = closes;

  act(closeFirst);
  expect(result.current.alert).toBeDefined();
  expect(onClose).not.toHaveBeenCalled();

  act(closeSecond);
  act(closeSecond);
  expect(result.current.alert).toBeUndefined();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an alert ends the notice to wait that stands behind another', () => {
  const { result } = renderHook(useAlert, { wrapper: AlertProvider });
  const { displayAlert, closeAlert } = result.current;
  act(() => {
    displayAlert('error', { header: 'Order failed', comesFirst: true });
    displayAlert('error', { header: 'Whoops!' });
    displayAlert('processing', { header: 'Getting you ready' });
    closeAlert();
    displayAlert('error', { header: 'Error changing restaurant' });
  });
  expect(result.current.alert?.header).toBe('Error changing restaurant');
  act(closeAlert);
  expect(result.current.alert).toBeUndefined();
});
