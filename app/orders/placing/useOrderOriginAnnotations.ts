import { useConfig } from '#/core/config/ConfigProvider';
import { LocationUtils } from '#/core/device/LocationUtils';
import { useRavelin } from '#/core/device/useRavelin';
import { logInfo } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';

/** Operating systems as the delivery service names them. */
export const OriginOs = { Android: 'Android', Ios: 'IOS' } as const;

export type OrderOriginAnnotations = {
  deviceId?: string;
  location: { accuracy: number; lat: number; lon: number } | null;
  /** Absent in browsers. */
  originOS?: (typeof OriginOs)[keyof typeof OriginOs];
};

const POSITION_TIME_OUT = 3000;

/** Where the phone is; null if it can't tell without asking the customer for permission. */
async function getLocation(): Promise<OrderOriginAnnotations['location']> {
  try {
    const { position } = await LocationUtils.getCurrentPosition(
      true,
      false,
      POSITION_TIME_OUT,
      false,
    );
    const { accuracy, latitude: lat, longitude: lon } = position.coords;
    return accuracy === null ? null : { accuracy, lat, lon };
  } catch {
    return null;
  }
}

const systems = { android: OriginOs.Android, ios: OriginOs.Ios, web: undefined };

/** Tells where an order comes from, for the fraud detection of the delivery service. */
export function useOrderOriginAnnotations() {
  const { shouldAnnotateOrderOrigin } = useConfig();
  const { getDeviceId } = useRavelin();

  /** Never fails; null when it is switched off. */
  async function getOrderOriginAnnotations(): Promise<OrderOriginAnnotations | null> {
    if (!shouldAnnotateOrderOrigin) {
      logInfo('Skipping retrieving order origin annotations, as feature flag is disabled');
      return null;
    }
    logInfo('Retrieving order origin annotations');
    const deviceId = await getDeviceId();
    const location = await getLocation();
    logInfo('Successfully retrieved order origin annotations');
    return { deviceId, location, originOS: systems[platformName] };
  }

  return { getOrderOriginAnnotations };
}
