import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** The fraud detection. This is a stand-in that records its calls; the SDK plugs in here. */
export const RavelinModule = {
  async trackFingerprint() {
    recordSdkCall('fraudDetection', 'trackFingerprint');
  },

  async trackFingerprintWithUserId(id: string) {
    recordSdkCall('fraudDetection', 'trackFingerprintWithUserId', id);
  },

  /** The service's id of this device. */
  async getDeviceId(): Promise<string> {
    return deviceInfo.uniqueId();
  },
};
