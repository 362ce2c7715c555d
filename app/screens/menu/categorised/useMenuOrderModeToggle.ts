import { useState } from 'react';

import { useBasket } from '#/basket/useBasket';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import type { ModeType } from '#/orderState/orderTypes';

/** Changes between collection and delivery, and asks first if that would empty the basket. */
export function useMenuOrderModeToggle() {
  const { modeType, setModeType } = useOrderModeAndServiceTypeStore();
  const { basketHasItems, emptyBasket } = useBasket();
  const [pendingMode, setPendingMode] = useState<ModeType>();

  return {
    modeType,
    changeModeType: (mode: ModeType) => (basketHasItems ? setPendingMode : setModeType)(mode),
    showBasketClearModal: pendingMode !== undefined,
    clearBasketAndApplyPendingMode() {
      emptyBasket();
      setModeType(pendingMode);
      setPendingMode(undefined);
    },
    hideBasketClearModal: () => setPendingMode(undefined),
  };
}
