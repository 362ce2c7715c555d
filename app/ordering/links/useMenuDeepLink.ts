import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { OrderLinkParams } from '#/navigation/routeParams';
import { useLinkedMenu } from '#/ordering/links/useLinkedMenu';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { ModeType } from '#/orderState/orderTypes';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';

const followed: OrderLinkParams = {
  refid: undefined,
  modeType: undefined,
  serviceType: undefined,
};

/** Opens the menu of a link's restaurant, order mode and service type. True until that is done. */
export function useMenuDeepLink({ params }: { params?: OrderLinkParams }) {
  const { setParams } = useNavigation();
  const { setServiceType } = useOrderTypeAdapter();
  const openLinkedMenu = useLinkedMenu();
  const { refid, modeType, serviceType } = params ?? {};
  const [isFollowing, setIsFollowing] = useState(Boolean(modeType));

  const follow = useEffectEvent(async (linkedMode: ModeType) => {
    // Clears the parameters: the same link works when it is pressed again, but the menu's other
    // design doesn't follow it a second time.
    setParams(followed);
    const isOpen = await openLinkedMenu(linkedMode, refid);
    if (!isOpen || !refid) return;
    if (isServiceTypeAvailable(getActiveRestaurantServiceAdapter(), serviceType)) {
      setServiceType(serviceType);
    }
  });
  useEffect(() => {
    if (modeType) void follow(modeType).finally(() => setIsFollowing(false));
  }, [refid, modeType, serviceType]);

  return isFollowing;
}
