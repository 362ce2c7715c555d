import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { readConfig } from '#/core/config/configValues';
import { useBuildNumber } from '#/core/device/useBuildNumber';
import { useRavelin } from '#/core/device/useRavelin';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { RavelinModule } from '#/core/platform/sdks/fraudDetection';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

function renderWith<Result>(hook: () => Result, { isPreProd = false, features = {} } = {}): Result {
  const config = {
    ...readConfig({ settings: null, features, appConfiguration: {} }),
    hasSyncedOnce: true,
    isProd: !isPreProd,
    isPreProd,
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <ConfigContext value={config}>{children}</ConfigContext>
  );
  return renderHook(hook, { wrapper }).result.current;
}

const operations = () => sdkCalls.splice(0).map(({ operation }) => operation);
const on = { features: { enableFraudDetection: 'true' } };

test('the version includes the build number except in production', () => {
  jest.spyOn(deviceInfo, 'appVersion').mockReturnValue('10.0.0');
  jest.spyOn(deviceInfo, 'buildNumber').mockReturnValue('77');
  expect(renderWith(useBuildNumber).buildNumber).toBe('v10.0.0');
  expect(renderWith(useBuildNumber, { isPreProd: true }).buildNumber).toBe('v10.0.0 (77)');
});

test('the fraud detection gets no calls while it is off', async () => {
  await expect(renderWith(useRavelin).getDeviceHash()).resolves.toBeUndefined();
  expect(operations()).toEqual([]);
});

test('a fingerprint is tied to the member when there is one', async () => {
  const { trackFingerprint } = renderWith(useRavelin, on);
  await trackFingerprint('member-1');
  await trackFingerprint('');
  expect(operations()).toEqual(['trackFingerprintWithUserId', 'trackFingerprint']);
});

test('a failed fingerprint is reported, and the device id is still read', async () => {
  jest.spyOn(RavelinModule, 'trackFingerprint').mockRejectedValueOnce(new Error('No network'));
  const { getDeviceHash } = renderWith(useRavelin, on);
  await expect(getDeviceHash()).resolves.toBe(deviceInfo.uniqueId());
  expect(operations()).toEqual(['addError']);
});

test('an order goes on without the fraud detection when that never answers', async () => {
  jest.useFakeTimers();
  jest.spyOn(RavelinModule, 'getDeviceId').mockReturnValueOnce(new Promise(() => {}));
  const deviceId = renderWith(useRavelin, on).getDeviceId();
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(deviceId).resolves.toBeUndefined();
  jest.useRealTimers();
});
