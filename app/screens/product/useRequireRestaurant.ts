import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { ScreenNames } from '#/core/ScreenNames';
import type { LinkStatus } from '#/ordering/links/useOrderModeDeepLink';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';

/**
 * Whether the product's restaurant is there. If a link opens a product before one is chosen, this lets
 * the customer choose one and come back; it leaves the page if the link's own can't be had.
 */
export function useRequireRestaurant({ params }: { params: object }, linkStatus: LinkStatus) {
  const { goBack, navigate } = useNavigation();
  const hasRestaurant = isChosen(useActiveRestaurantAdapter()) && linkStatus !== 'failed';
  const isInFront = useIsFocused();
  /** What the page showed when it asked: another link may reuse the page, and asks anew. */
  const askedFor = useRef<object>(undefined);

  const findRestaurant = useEffectEvent(() => {
    if (askedFor.current === params || linkStatus === 'failed') goBack();
    else navigate(ScreenNames.findARestaurant, {});
    askedFor.current = params;
  });
  const isWaiting = linkStatus === 'following';
  useEffect(() => {
    if (isInFront && !isWaiting && !hasRestaurant) findRestaurant();
  }, [isInFront, isWaiting, hasRestaurant]);

  return hasRestaurant && !isWaiting;
}
