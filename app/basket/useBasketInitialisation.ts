import { useEffect, useEffectEvent, useRef } from 'react';

import {
  grantPromotions,
  refreshBasket,
  removeItemFromBasket,
  setActivePromotion,
} from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useBasket } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { useMonitorVariable } from '#/core/hooks/useMonitorVariable';
import { useUser } from '#/core/member/UserProvider';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountType } from '#/discounts/discountTypes';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { SERVICE_TYPE } from '#/orderState/orderTypes';

/** Keeps the basket in step with the configuration, the menu, the discounts and the promotions. */
export function useBasketInitialisation() {
  const config = useConfig();
  const { user } = useUser();
  const { discountInstances, isFetching, isMissing } = useDiscounts();
  const basket = useBasket();
  const { basketInitialisationState, setBasketConfig } = basket;
  useActivePromotion();
  useNewerMenu();
  useOwnRewards();
  useBagToTakeAway();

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
  // An expired session leaves the basket full, but the next member must not get its discounts.
  useMonitorVariable(user?.externaluserid, false, () => {
    withdraw();
    grantPromotions();
  });

  const initialise = useEffectEvent(() => {
    // With an offer in the way, the answer is that offer instead of false.
    if (discountInstances.length > 0 && basket.isBasketValidForDiscount() === true) {
      basket.addBasketDiscounts(discountInstances);
    }
    basket.setBasketInitialisationState('initialised');
  });
  // Waits for the member's discounts, including retries: the price must not depend on whether they
  // or the first product came first.
  const isReady = basketInitialisationState === 'initialising' && !isFetching && !isMissing;
  useEffect(() => {
    if (isReady) initialise();
  }, [isReady]);
}

/** Keeps the active promotion up to date: that of this customer at this restaurant. */
function useActivePromotion() {
  const { discountRules, isFetching, fetchingError } = useDiscounts();
  const { matchDiscountRules } = useDiscountRules();
  const restaurantId = useActiveRestaurantAdapter()?.refid;
  // Until the rules are known, lines keep the promotion that they were added with.
  const isKnown = !isFetching && (!fetchingError || discountRules.length > 0);

  // After every drawing, since promotions also begin and end with time.
  useEffect(() => {
    if (isKnown) {
      setActivePromotion(matchDiscountRules({ discountType: 'BUYXGETY', restaurantId }));
    }
  });
}

/** Has the lines follow a menu that changes while they are in the basket. */
function useNewerMenu() {
  const { modeType, lastModifiedDate } = useV10MenuAdapter();
  const known = useRef({ modeType, lastModifiedDate });

  useEffect(() => {
    const before = known.current;
    known.current = { modeType, lastModifiedDate };
    // A look at the menu of the other order mode leaves the basket alone.
    const isSameMenu = before.modeType === modeType;
    if (isSameMenu && lastModifiedDate && lastModifiedDate !== before.lastModifiedDate) {
      refreshBasket();
    }
  }, [modeType, lastModifiedDate]);
}

/** Takes out the reward of a member whose session ended by itself, once somebody else signs in. */
function useOwnRewards() {
  const member = useUser().user?.externaluserid;
  const owner = useRef(member);

  useEffect(() => {
    if (!member) return;
    if (owner.current && owner.current !== member) {
      const rewards = basketSelectors
        .getBasketItems(store.getState())
        .filter(({ item }) => item.isReward);
      rewards.forEach(({ basketItemKey }) => removeItemFromBasket(basketItemKey));
    }
    owner.current = member;
  }, [member]);
}

/** Takes out the bag of an order that isn't to take away any more. */
function useBagToTakeAway() {
  const { bagTaxPosItemIds } = useConfig();
  const { serviceType } = useOrderTypeAdapter();

  const removeBags = useEffectEvent(() => {
    basketSelectors
      .getBasketItems(store.getState())
      .filter(({ item }) => bagTaxPosItemIds.includes(item.posItemId))
      .forEach(({ basketItemKey }) => removeItemFromBasket(basketItemKey));
  });
  useEffect(() => {
    if (serviceType && serviceType !== SERVICE_TYPE.TAKEAWAY) removeBags();
  }, [serviceType]);
}
