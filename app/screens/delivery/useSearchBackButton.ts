import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { onBackPress } from '#/core/platform/backButton';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';

/**
 * The way back of the header and of Android's own button. Where there is one menu for all orders, who
 * goes back no longer wants a delivery.
 */
export function useSearchBackButton(isDelivery: boolean, changeToPickup: () => Promise<void>) {
  const navigation = useNavigation();
  const { enableMenuStateSaving } = useConfig();
  const { setOrderType } = useOrderTypeAdapter();
  const hasPressedBack = useRef(false);

  function goBack() {
    if (hasPressedBack.current || enableMenuStateSaving) {
      if (navigation.canGoBack()) navigation.goBack();
      return;
    }
    hasPressedBack.current = true;
    void changeToPickup();
  }

  const handleBackKey = useEffectEvent(() => {
    // The pin screen lies above the search, and goes back by itself.
    if (!navigation.isFocused()) return false;
    if (isDelivery) goBack();
    else setOrderType(MODE_TYPE.NOT_SET);
    return isDelivery;
  });
  useEffect(() => onBackPress(() => handleBackKey()), []);

  return goBack;
}
