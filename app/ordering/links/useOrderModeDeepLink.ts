import { useEffect, useEffectEvent } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';

/** Puts the order mode of a link in force. Runs before all other hooks that read the link. */
export function useOrderModeDeepLink({ params }: { params?: OrderLinkParams }) {
  const { modeType, serviceType } = params ?? {};
  const { setOrderType } = useOrderTypeAdapter();

  const apply = useEffectEvent(() => {
    if (modeType) setOrderType(modeType);
  });
  useEffect(() => apply(), [modeType, serviceType]);
}
