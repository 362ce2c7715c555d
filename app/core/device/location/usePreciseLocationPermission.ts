import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { create } from 'zustand';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { deviceLocation } from '#/core/platform/device/location';

type Status = 'loading' | 'granted' | 'not-granted';

const useStatusStore = create<{ status: Status }>(() => ({ status: 'loading' }));

/** Looks the permission up again, for every screen that shows it. */
export async function refreshPreciseLocation(): Promise<void> {
  const access = await deviceLocation.getAccess().catch((error: unknown) => logError(error));
  useStatusStore.setState({ status: access === 'precise' ? 'granted' : 'not-granted' });
}

/** Asks for the permission; "blocked" when only the phone's settings can change it. */
async function requestPermission(): Promise<'requested' | 'blocked'> {
  // iOS and browsers ask once, and not at all for a better position than they were told to give.
  if (platformName !== 'android' && (await deviceLocation.getAccess()) !== 'undecided') {
    return 'blocked';
  }
  if ((await deviceLocation.requestPermission()) === 'neverAskAgain') return 'blocked';
  void refreshPreciseLocation();
  return 'requested';
}

/** Whether the app may know exactly where the phone is, as of the last look at the screen. */
export function usePreciseLocationPermission() {
  const status = useStatusStore((store) => store.status);
  const isFocused = useIsFocused();

  useEffect(() => {
    void refreshPreciseLocation();
  }, [isFocused]);
  useReturnToForeground(refreshPreciseLocation);

  return { status, requestPermission };
}
