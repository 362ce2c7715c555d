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
