import * as Device from 'expo-device';

/** The phone's model and the version of its system; empty if unknown. */
export function getDeviceModel() {
  return {
    name: Device.modelName || Device.modelId || Device.designName || '',
    systemVersion: Device.osVersion ?? '',
  };
}

/** Whether the app runs on a computer that plays a phone. */
export const isEmulator = !Device.isDevice;
