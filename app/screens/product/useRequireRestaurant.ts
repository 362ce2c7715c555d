import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { ScreenNames } from '#/core/ScreenNames';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { useLinkedMenu } from '#/ordering/links/useLinkedMenu';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { MODE_TYPE } from '#/orderState/orderTypes';

/**
 * Whether a restaurant is chosen. If a link opens a product before that, this chooses the
 * restaurant that the link names, or lets the customer choose one and come back.
 */
export function useRequireRestaurant({ refid, modeType = MODE_TYPE.COLLECT }: OrderLinkParams) {
  const { goBack, isFocused, navigate } = useNavigation();
  const hasRestaurant = isChosen(useActiveRestaurantAdapter());
  const isInFront = useIsFocused();
  const openLinkedMenu = useLinkedMenu();
  const hasAsked = useRef(false);

  const findRestaurant = useEffectEvent(async () => {
    const hasMealTime = hasAsked.current;
    hasAsked.current = true;
    if (hasMealTime) goBack();
    else if (!refid) navigate(ScreenNames.findARestaurant, {});
    else if (!(await openLinkedMenu(modeType, refid)) && isFocused()) goBack();
  });
  useEffect(() => {
    if (isInFront && !hasRestaurant) void findRestaurant();
  }, [isInFront, hasRestaurant]);

  return hasRestaurant;
}
