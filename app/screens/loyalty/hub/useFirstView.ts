import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';

/** Reports a tab as viewed, once the customer sees it: a link may open the hub under another screen. */
export function useFirstView(name: string) {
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
