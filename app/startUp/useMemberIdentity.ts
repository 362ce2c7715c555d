import { useEffect, useEffectEvent } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError, setMonitoredUser } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { marketingSdk } from '#/core/platform/sdks/marketingSdk';
import { monitoring } from '#/core/platform/sdks/monitoring';

/** Tells monitoring the id of this device. */
export async function setDevice() {
  await monitoring.addAttribute('deviceId', deviceInfo.uniqueId());
}

/** Tells the outside services who is signed in, and only monitoring of the sign-out. */
export function useMemberIdentity() {
  const { user } = useUser();
  const { setUser: setAnalyticsUser } = useEventTracker();

  const identify = useEffectEvent((id: string) => {
    setAnalyticsUser(id);
    setMonitoredUser(id).catch(logError);
    marketingSdk.changeUser(id);
    setDevice().catch(logError);
  });
  useEffect(() => {
    if (user) identify(user.externaluserid);
    else setMonitoredUser().catch(logError);
  }, [user]);
}
