import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { ScreenNames } from '#/core/ScreenNames';
import type { LinkStatus } from '#/ordering/links/useOrderModeDeepLink';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';

/**
 * Whether the product's restaurant is there. If a link opens a product before one is chosen, this lets
 * the customer choose one and come back; it leaves the page if the link's own can't be had.
 */
export function useRequireRestaurant(linkStatus: LinkStatus) {
  const { goBack, navigate } = useNavigation();
  const hasRestaurant = isChosen(useActiveRestaurantAdapter()) && linkStatus !== 'failed';
  const isInFront = useIsFocused();
  const hasAsked = useRef(false);

  const findRestaurant = useEffectEvent(() => {
    if (hasAsked.current || linkStatus === 'failed') goBack();
    else navigate(ScreenNames.findARestaurant, {});
    hasAsked.current = true;
  });
  const isWaiting = linkStatus === 'following';
  useEffect(() => {
    if (isInFront && !isWaiting && !hasRestaurant) findRestaurant();
  }, [isInFront, isWaiting, hasRestaurant]);

  return hasRestaurant && !isWaiting;
}
