import { platformName } from '#/core/platform/app/platformName';
import { getDeviceModel } from '#/core/platform/device/deviceModel';

/** Every iPhone has it; a browser tells whether it runs on one. */
export function hasApplePay(): boolean {
  return platformName === 'ios' || ['iPhone', 'iPad'].includes(getDeviceModel().name);
}
