import { platformName } from '#/core/platform/app/platformName';
import { getDeviceModel } from '#/core/platform/device/deviceModel';

/** True on iPhones and iPads, also in a browser there. */
export function hasApplePay(): boolean {
  return platformName === 'ios' || ['iPhone', 'iPad'].includes(getDeviceModel().name);
}
