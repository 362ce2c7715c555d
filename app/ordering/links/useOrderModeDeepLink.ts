import { useEffect, useEffectEvent } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import { useLinkedMenu } from '#/ordering/links/useLinkedMenu';

/**
 * Makes the order mode of a link to a product or the basket active. Call it before
 * `useServiceTypeDeepLink`, as each mode has a service type of its own.
 */
export function useOrderModeDeepLink({ params }: { params?: OrderLinkParams }) {
  const openLinkedMenu = useLinkedMenu();

  const follow = useEffectEvent(() => {
    if (params?.modeType) void openLinkedMenu(params.modeType);
  });
  // The record, not its fields: the same link pressed again brings equal fields in a new record.
  useEffect(() => follow(), [params]);
}
