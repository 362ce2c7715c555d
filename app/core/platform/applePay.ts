import { getDeviceModel } from '#/core/platform/deviceModel';
import { platformName } from '#/core/platform/platformName';

/** Every iPhone has it; a browser tells whether it runs on one. */
export function hasApplePay(): boolean {
  return platformName === 'ios' || ['iPhone', 'iPad'].includes(getDeviceModel().name);
}
