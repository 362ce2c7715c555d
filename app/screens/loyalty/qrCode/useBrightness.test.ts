import { renderHook } from '@testing-library/react-native';

import { screenBrightness } from '#/core/platform/screen/screenBrightness';
import { useBrightness } from '#/screens/loyalty/qrCode/useBrightness';

jest.mock('#/core/platform/screen/screenBrightness', () => ({
  screenBrightness: { read: jest.fn(), raise: jest.fn(), restore: jest.fn() },
}));

const { read, raise, restore } = jest.mocked(screenBrightness);

beforeEach(() => {
  jest.resetAllMocks();
  read.mockResolvedValue(0.3);
  raise.mockResolvedValue();
  restore.mockResolvedValue();
});

const start = () => renderHook(useBrightness).result.current;

test('the screen gets back what it had, however often it was raised', async () => {
  const { increaseBrightness, resetScreenBrightness } = start();
  await increaseBrightness();
  read.mockResolvedValue(1);
  await increaseBrightness();
  await resetScreenBrightness();
  await resetScreenBrightness();
  expect(raise).toHaveBeenCalledTimes(1);
  expect(restore.mock.calls).toEqual([[0.3]]);
});

test('a code that is closed over another one leaves that one bright', async () => {
  const [below, above] = [start(), start()];
  await below.increaseBrightness();
  await above.increaseBrightness();
  await above.resetScreenBrightness();
  expect(restore).not.toHaveBeenCalled();
  await below.resetScreenBrightness();
  expect(restore.mock.calls).toEqual([[0.3]]);
});

test('a reading that comes after the code was closed changes nothing', async () => {
  const { increaseBrightness, resetScreenBrightness } = start();
  const raising = increaseBrightness();
  await resetScreenBrightness();
  await raising;
  expect(raise).not.toHaveBeenCalled();
  expect(restore).not.toHaveBeenCalled();
});

test('a screen that can’t be read gets half the light back', async () => {
  read.mockRejectedValue(new Error('No reading'));
  const { increaseBrightness, resetScreenBrightness } = start();
  await increaseBrightness();
  await resetScreenBrightness();
  expect(restore.mock.calls).toEqual([[0.5]]);
});
