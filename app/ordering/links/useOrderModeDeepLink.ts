import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { fillBasket } from '#/ordering/links/linkedProducts';
import { useLinkedMenu } from '#/ordering/links/useLinkedMenu';

/** What keeps a link's page from being shown, if anything does. */
export type LinkStatus = 'following' | 'failed' | undefined;

/** Whether each link could be followed. A screen that is drawn anew doesn't follow it once more. */
const followed = new WeakMap<OrderLinkParams, Promise<boolean>>();

/**
 * Makes the restaurant and the order mode of a link active, then fills the basket if the link says so.
 * Call it before `useServiceTypeDeepLink`, as each mode has a service type of its own.
 */
export function useOrderModeDeepLink(
  { params }: { params?: OrderLinkParams },
  onOpen?: (link: OrderLinkParams) => void,
): LinkStatus {
  const { dispatch } = useNavigation();
  const openLinkedMenu = useLinkedMenu();
  const [last, setLast] = useState<{ link: OrderLinkParams; isOpen: boolean }>();
  const { refid, modeType, posItemIds } = params ?? {};
  const link = (refid ?? modeType ?? posItemIds) === undefined ? undefined : params;

  async function open(next: OrderLinkParams) {
    if (!(await openLinkedMenu(next))) return false;
    if (next.posItemIds && !fillBasket(next.posItemIds)) {
      // The product's page has a restaurant chosen, or says what is missing.
      const [posItemId] = next.posItemIds.match(/\d+/) ?? [];
      const page = StackActions.replace(ScreenNames.product, { posItemId });
      navigateAfterMount(() => dispatch(page));
    }
    onOpen?.(next);
    return true;
  }

  const end = useEffectEvent((ended: OrderLinkParams, isOpen: boolean) => {
    // A later link may have taken its place.
    if (ended === link) setLast({ link, isOpen });
  });

  const follow = useEffectEvent(() => {
    if (!link) return;
    const opening =
      followed.get(link) ??
      open(link).catch((error: unknown) => {
        logError(error);
        return false;
      });
    followed.set(link, opening);
    void opening.then((isOpen) => end(link, isOpen));
  });
  // The record, not its fields: the same link pressed again brings equal fields in a new record.
  useEffect(() => follow(), [params]);

  if (!link) return undefined;
  if (link !== last?.link) return 'following';
  return last.isOpen ? undefined : 'failed';
}
