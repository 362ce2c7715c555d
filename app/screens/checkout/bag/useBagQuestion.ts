import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { isBagTaxApplicable } from '#/basket/isBagTaxApplicable';
import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';

/** Asks about a bag when the order becomes one to take away while the checkout is open. */
export function useBagQuestion() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const config = useConfig();
  const { serviceType } = useOrderTypeAdapter();
  // The basket has asked before it opened the checkout.
  const askedFor = useRef(serviceType);

  const ask = useEffectEvent(() => {
    if (askedFor.current === serviceType) return;
    askedFor.current = serviceType;
    if (isBagTaxApplicable(config)) {
      navigate(ScreenNames.checkoutStack, { screen: ScreenNames.bagCharge });
    }
  });
  useEffect(() => {
    if (isFocused) ask();
  }, [isFocused, serviceType]);
}
