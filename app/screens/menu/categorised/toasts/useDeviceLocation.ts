import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { LocationUtils } from '#/core/device/LocationUtils';
import { useAppIsActive } from '#/core/device/useAppIsActive';
import { logError } from '#/core/logging/logger';
import { deviceLocation } from '#/core/platform/device/location';
import { numberRequests } from '#/core/time/numberRequests';
import type { GeoPoint } from '#/restaurants/addresses/addressTypes';

type Reading = {
  devicePosition?: GeoPoint;
  /** Also false if the phone can't be located for another reason. */
  hasLocationPermission: boolean;
};

/** In milliseconds. Indoors, an iPhone gives its best guess after ten seconds; nobody waits for it. */
const POSITION_TIME_OUT = 15_000;

let permissionRequest: Promise<unknown> | undefined;

/** Asks once per start of the app: after a final refusal, each request would show a notice. */
const askForPermission = () =>
  (permissionRequest ??= deviceLocation.requestPermission().catch((error: unknown) => {
    logError(error);
  }));

async function getLocationPermissions(): Promise<Reading> {
  await askForPermission();
  try {
    const { position } = await LocationUtils.getCurrentPosition(
      true,
      false,
      POSITION_TIME_OUT,
      false,
    );
    return { devicePosition: position.coords, hasLocationPermission: true };
  } catch {
    return { hasLocationPermission: false };
  }
}

/** Where the phone was when the customer last turned to this screen. */
export function useDeviceLocation(enabled = true) {
  const isFocused = useIsFocused();
  const isActive = useAppIsActive();
  const [beginReading] = useState(numberRequests);
  const [reading, setReading] = useState<Reading>();

  function updateLocation() {
    const isNewest = beginReading();
    void getLocationPermissions().then((newReading) => {
      if (isNewest()) setReading(newReading);
    });
  }

  const update = useEffectEvent(updateLocation);
  useEffect(() => {
    if (enabled && isFocused && isActive) update();
  }, [enabled, isFocused, isActive]);

  return {
    deviceLocation: reading?.devicePosition,
    /** Absent until the first reading has ended. */
    hasLocationPermission: reading?.hasLocationPermission,
    updateLocation,
  };
}
