import { getDeviceModel } from '#/core/platform/device/deviceModel.web';

test.each([
  ['(iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15', 'iPhone', '18.5'],
  ['(Linux; Android 15; Pixel 9) AppleWebKit/537.36', 'Pixel 9', '15'],
  ['(X11; Linux x86_64) AppleWebKit/537.36', '', ''],
])('a browser that calls itself %s', (userAgent, name, systemVersion) => {
  Object.assign(globalThis, { navigator: { userAgent } });
  expect(getDeviceModel()).toEqual({ name, systemVersion });
});
