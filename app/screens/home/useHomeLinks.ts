import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import {
  getDeliveryParamsFromDeepLink,
  isDeliveryProductDeepLink,
} from '#/navigation/deepLinks/deliveryLinks';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import type { RouteParams } from '#/navigation/routeParams';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

/** Follows the links that pass through the home screen: each of them once. */
export function useHomeLinks(params: RouteParams[ScreenNames.home]) {
  const { navigate } = useNavigation();
  const { modeType } = useOrderTypeAdapter();
  const openAppLink = useAppDeepLinkTo();
  const { getIsOkToProceed } = useProtectedScreen();

  /** The delivery search finishes the link once there is an address to deliver to. */
  function followDeliveryLink(link: string) {
    const wanted = getDeliveryParamsFromDeepLink(link);
    if (!wanted || !isDelivery(modeType)) {
      void openAppLink(link).catch(logError);
      return;
    }
    useFindRestaurantStore.getState().setActiveDeepLink(link);
    if (wanted.type === 'product') navigate(ScreenNames.product, { posItemId: wanted.id });
    else navigate(ScreenNames.categorisedMenuProduct, { categoryId: wanted.id });
  }

  const follow = useEffectEvent(() => {
    const { triggerLogIn, forwardLink } = params ?? {};
    // Links bring texts, and the text "false" would count as true.
    const asksToSignIn = triggerLogIn === true || triggerLogIn === 'true';
    if (asksToSignIn && !getIsOkToProceed().isLoggedIn) {
      navigate(ScreenNames.signUp, { forwardLink: forwardLink || '/home' });
    }
    if (forwardLink && isDeliveryProductDeepLink(forwardLink)) followDeliveryLink(forwardLink);
  });
  // Each link brings a new `params` object, even if it says the same.
  useEffect(() => navigateAfterMount(() => follow()), [params]);
}
