import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { create } from 'zustand';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { deviceLocation } from '#/core/platform/device/location';

type Status = 'loading' | 'granted' | 'not-granted';

const useStatusStore = create<{ status: Status }>(() => ({ status: 'loading' }));

/** Reads the permission again and updates every screen that shows it. */
export async function refreshPreciseLocation(): Promise<void> {
  const access = await deviceLocation.getAccess().catch((error: unknown) => logError(error));
  useStatusStore.setState({ status: access === 'precise' ? 'granted' : 'not-granted' });
}

/** Asks for the permission; "blocked" when only the phone's settings can change it. */
async function requestPermission(): Promise<'requested' | 'blocked'> {
  // What stands in for a browser's settings asks, and tells if there is no position to be had.
  if (platformName === 'web') return 'blocked';
  // iOS asks the customer once only, and never asks for a more precise position later.
  if (platformName === 'ios' && (await deviceLocation.getAccess()) !== 'undecided') {
    return 'blocked';
  }
  if ((await deviceLocation.requestPermission()) === 'neverAskAgain') return 'blocked';
  void refreshPreciseLocation();
  return 'requested';
}

/** Whether the app may use the exact position. Read again each time the screen gets the focus. */
export function usePreciseLocationPermission() {
  const status = useStatusStore((store) => store.status);
  const isFocused = useIsFocused();

  useEffect(() => {
    void refreshPreciseLocation();
  }, [isFocused]);
  useReturnToForeground(refreshPreciseLocation);

  return { status, requestPermission };
}
