import { useEffect, useEffectEvent } from 'react';

import { useBasket } from '#/basket/useBasket';
import { usePromotionInForce } from '#/basket/usePromotionInForce';
import { useConfig } from '#/core/config/ConfigProvider';
import { useMonitorVariable } from '#/core/utils/useMonitorVariable';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountType } from '#/discounts/discountTypes';

/** Keeps the basket in step with the configuration, the member's discounts and the promotions. */
export function useBasketInitialisation() {
  const config = useConfig();
  const { discountInstances } = useDiscounts();
  const basket = useBasket();
  const { basketInitialisationState, setBasketConfig } = basket;
  usePromotionInForce();

  const { basketConfig } = config;
  useEffect(() => setBasketConfig(basketConfig), [basketConfig, setBasketConfig]);

  /** Takes out the discount of one type, or all. */
  function withdraw(discountType?: DiscountType) {
    if (!basket.hasDiscounts()) return;
    if (!discountType) {
      basket.clearBasketDiscounts();
      return;
    }
    const discount = basket.basketDiscounts.find((held) => held.discountType === discountType);
    if (discount) basket.removeBasketDiscount(discount);
  }
  useMonitorVariable(config.enableDiscountsInApp, true, withdraw);
  useMonitorVariable(config.isBlueLightDiscountAvailable, true, withdraw, 'BLUELIGHT');
  useMonitorVariable(config.isEmployeeDiscountAvailable, true, withdraw, 'STAFF');
  useMonitorVariable(config.isStudentDiscountAvailable, true, withdraw, 'STUDENT');
  useMonitorVariable(config.isDefenceDiscountAvailable, true, withdraw, 'DEFENCE');

  const initialise = useEffectEvent(() => {
    // An offer answers with itself, which is no yes.
    if (discountInstances.length > 0 && basket.isBasketValidForDiscount() === true) {
      basket.addBasketDiscounts(discountInstances);
    }
    basket.setBasketInitialisationState('initialised');
  });
  useEffect(() => {
    if (basketInitialisationState === 'initialising') initialise();
  }, [basketInitialisationState]);
}
