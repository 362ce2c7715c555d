import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';

/** Reports a tab as viewed once the hub is in front: a link may open it under another screen. */
export function useTrackFirstView(name: string) {
  const isSeen = useIsFocused();
  const { trackScreenView } = useEventTracker();
  const isReported = useRef(false);

  const report = useEffectEvent(() => {
    if (!isReported.current) trackScreenView(name);
    isReported.current = true;
  });
  useEffect(() => {
    if (isSeen) report();
  }, [isSeen]);
}
