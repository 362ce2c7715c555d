import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { toBase64 } from '#/core/platform/ciphers/base64';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { getDeviceModel } from '#/core/platform/device/deviceModel';
import { restPost } from '#/core/rest/restRequest';

/** Registers the device with the back end. The app also works without this. */
export async function StartupService() {
  try {
    const { name, systemVersion } = getDeviceModel();
    const device = {
      deviceName: name,
      deviceId: toBase64(deviceInfo.uniqueId()),
      systemVersion,
      appVersion: deviceInfo.appVersion(),
    };
    await restPost(EnvUtils.getEnvParamOrThrow('apiEndpoints.createDevice'), device);
  } catch (error) {
    // The next start tries again.
    logError(error);
  }
}
