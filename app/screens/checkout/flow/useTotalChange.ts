import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { isFood } from '#/basket/lines/basketLines';
import { FeeType } from '#/basket/totals/feeTypes';
import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useBasket } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { useLatest } from '#/core/hooks/useLatest';
import { userSlice } from '#/core/member/userSlice';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { totalChanged } from '#/screens/checkout/flow/checkoutErrors';
import type { CheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';
import { findTotalChange } from '#/screens/checkout/flow/totalChange';
import type { Bill } from '#/screens/checkout/flow/totalChange';

/** The bill of the current basket; nothing while a part of it is unknown or can't be ordered. */
function useBill(): Bill | undefined {
  const { _currencyTotal: total, serviceItems } = useOrderTotal();
  const config = useConfig();
  const { items, serviceType } = useBasket();
  const refid = useActiveRestaurantAdapter()?.refid;
  const quotedFee = useFindRestaurantStore(
    ({ deliveryQuote }) => deliveryQuote?.deliveryFee.amount,
  );
  if (total === undefined || items.some(({ item }) => item.isInvalid)) return undefined;

  const lines = items.map(({ item, config }) => [item.posItemId, config.quantity]);
  const food = items.filter((line) => isFood(line, config));
  const prices = Object.fromEntries(food.map((line) => [line.basketItemKey, line.config.price]));
  const delivery = serviceItems.find(({ feeType }) => feeType === FeeType.DeliveryFee);
  const deliveryFee = delivery && Number(quotedFee);
  const savings = serviceItems
    .filter(({ isNegativeAmount }) => isNegativeAmount)
    .reduce((sum, { amount }) => sum + amount, 0);
  return {
    order: JSON.stringify([refid, serviceType, lines]),
    ...{ total, prices, deliveryFee },
    savings: savings + (delivery && deliveryFee ? deliveryFee - delivery.amount : 0),
  };
}

/** Whether the customer can be told now; the reason for a refused order may be the new total. */
function isOpenToNews(status: CheckoutStatus): boolean {
  if (status.name === 'completing form') return true;
  return (
    status.name === 'checkout failure' &&
    status.isBeforePayment === true &&
    status.failure.error === 'order'
  );
}

/** Notices when an order costs something else than the customer has agreed to, and tells it. */
export function useTotalChange(status: CheckoutStatus) {
  const bill = useBill();
  const [agreed, setAgreed] = useState(bill);
  const change = agreed && bill && findTotalChange(agreed, bill);
  if (bill && !change && JSON.stringify(bill) !== JSON.stringify(agreed)) setAgreed(bill);
  // Other screens of the checkout may lie over it.
  const isTold = useIsFocused() && isOpenToNews(status);
  const news: CheckoutStatus | undefined =
    change && isTold
      ? { name: 'checkout failure', failure: totalChanged(change), isBeforePayment: true }
      : undefined;
  const shownStatus = news ?? status;
  // Neither the refused order nor the member's lost discount needs a word of its own then.
  const isUnpaid = shownStatus.name === 'checkout failure' && shownStatus.isBeforePayment;
  const isSilent = useSelector(userSlice.getIsSessionOver) && isUnpaid;
  return {
    shownStatus: isSilent ? ({ name: 'completing form' } as const) : shownStatus,
    hasTotalChanged: useLatest(change !== undefined),
    /** Ends what `shownStatus` tells of another total. */
    agreeToTotal: () => news && setAgreed(bill),
  };
}
