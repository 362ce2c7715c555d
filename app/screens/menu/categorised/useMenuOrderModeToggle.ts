import { useState } from 'react';

import { useBasket } from '#/basket/useBasket';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

/** Changes between collection and delivery, and asks first if that would empty the basket. */
export function useMenuOrderModeToggle() {
  const { modeType = MODE_TYPE.COLLECT, setModeType } = useOrderTypeAdapter();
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
