import { useEffect, useEffectEvent } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import { useLinkedMenu } from '#/ordering/links/useLinkedMenu';

/**
 * Puts the order mode of a link to a product or the basket in force. Runs before `useServiceTypeDeepLink`,
 * whose service type belongs to the mode.
 */
export function useOrderModeDeepLink({ params }: { params?: OrderLinkParams }) {
  const openLinkedMenu = useLinkedMenu();

  const follow = useEffectEvent(() => {
    if (params?.modeType) void openLinkedMenu(params.modeType);
  });
  // The record, not its fields: the same link pressed again brings the same ones in another record.
  useEffect(() => follow(), [params]);
}
