import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { basketSelectors } from '#/basket/basketSelectors';
import {
  getBasketMessage,
  getBasketValidity,
  isBasketValid,
  VALIDATION_MESSAGES,
} from '#/basket/basketValidity';
import type { BasketValidator } from '#/basket/basketValidity';
import { isBagTaxApplicable } from '#/basket/isBagTaxApplicable';
import {
  BasketValidationError,
  isRestaurantClosed,
  OrderError,
  OrderErrorCode,
} from '#/basket/service/OrderError';
import { useCollectBasket } from '#/basket/service/useCollectBasket';
import { getAvailableSubTotal } from '#/basket/totals/basketTotals';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { useLatest } from '#/core/hooks/useLatest';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { roundMoney } from '#/core/market/roundMoney';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { useOrder } from '#/orders/placing/useOrder';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { useUpdateActiveRestaurant } from '#/orderState/useRestaurantsAdapter';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { removeEndedPromotions } from '#/promotions/removeEndedPromotions';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Milliseconds. */
const RESTAURANT_TIME = 5000;

const labelsOfMissingFields: Partial<Record<OrderErrorCode, string>> = {
  [OrderErrorCode.UserFirstNameMissing]: 'userFields.firstName',
  [OrderErrorCode.UserLastNameMissing]: 'userFields.lastName',
  [OrderErrorCode.UserEmailMissing]: 'userFields.email',
};

function getReason(error?: unknown): string {
  const label = error instanceof OrderError ? labelsOfMissingFields[error.code] : undefined;
  if (label) return localizeString('forms.fieldMissing', { label: localizeString(label) });
  // A closed restaurant is the reason, even if its hours say that it is open.
  const [obstacle] = isRestaurantClosed(error)
    ? [VALIDATION_MESSAGES.SERVICE_TYPE_CLOSED]
    : getBasketValidity('checkout').errors;
  return getBasketMessage(obstacle ?? VALIDATION_MESSAGES.DEFAULT);
}

type Options = {
  /** Refuses disruptive items that aren't sold now. */
  validateTimes: BasketValidator;
  /** Called when the app's own rules refuse the basket. */
  onInvalid: () => void;
  /** Called when the basket service refuses a discount or promotion; the basket shows which. */
  onRefused: () => void;
};

/** Leads from the basket to the checkout, after all that has to be checked or chosen first. */
export function useGoToCheckout({ validateTimes, onInvalid, onRefused }: Options) {
  const { navigate, isFocused } = useNavigation();
  const config = useConfig();
  const whenOnline = useWhenOnline();
  const getPromotions = useLatest(usePromotions());
  const getValidateTimes = useLatest(validateTimes);
  const { displayAlert } = useAlert();
  const { trackBeginCheckout, trackEvent } = useEventTracker();
  const { refetch } = useDiscounts();
  const { validateCollectBasket } = useCollectBasket();
  const { buildOrderRequestObject } = useOrder();
  const updateActiveRestaurant = useUpdateActiveRestaurant();
  const [isAskingRestaurant, setIsAskingRestaurant] = useState(false);
  const oneAtATime = useOneAtATime();

  const explain = (message: string) =>
    displayAlert(ALERT_TYPE.ERROR, { header: localizeString('global.whoops'), message });

  function tellNoAnswer(failure: unknown) {
    whenOnline(() => explain(localizeString(errorKeyOf(failure, 'global.errorNoResponse'))));
  }

  function keepsToRules(): boolean {
    const isValid = isBasketValid('basket', [getValidateTimes()]);
    if (!isValid) onInvalid();
    return isValid;
  }

  /** Reads the restaurant's hours anew; without an answer, those known before count. */
  async function askRestaurant() {
    setIsAskingRestaurant(true);
    await withTimeLimit(updateActiveRestaurant(), RESTAURANT_TIME).catch(logError);
    setIsAskingRestaurant(false);
  }

  /** Has the basket service check the order; if that fails, gives the function that says why. */
  async function findObstacle(): Promise<(() => void) | undefined> {
    const { refusedPromotions } = store.getState().Basket;
    let failure: unknown;
    try {
      const request = await buildOrderRequestObject({ type: 'Card' });
      const keepFailure = (error: unknown) => void (failure = error);
      if (await validateCollectBasket(request, keepFailure)) return undefined;
    } catch (error) {
      logError(error);
      return () => explain(getReason(error));
    }

    // Any other failure says nothing about the basket: the customer can try again.
    if (!(failure instanceof BasketValidationError)) return () => tellNoAnswer(failure);

    void refetch('GB');
    const { Basket } = store.getState();
    const isShown =
      Basket.validationErrors.length > 0 || Basket.refusedPromotions !== refusedPromotions;
    return isShown ? onRefused : () => explain(getReason(failure));
  }

  function trackStart() {
    const { Basket } = store.getState();
    const lines = basketSelectors
      .getBasketItems({ Basket })
      .map(({ item, config: { price, quantity } }) => ({
        name: item.name,
        posItemId: item.posItemId,
        _source: item._source,
        config: { price, quantity },
      }));
    trackBeginCheckout(lines, roundMoney(getAvailableSubTotal()).toFixed(2));
    trackEvent(events.beginCheckout, { discount_type: Basket.discounts.at(0)?.discountType });
  }

  function handleCheckoutNavigation(isForDelivery = false) {
    if (!userSlice.getUser(store.getState())) navigate(ScreenNames.signUp, { goBack: true });
    else if (isBagTaxApplicable(config)) {
      navigate(ScreenNames.checkoutStack, { screen: ScreenNames.bagCharge });
    } else if (isForDelivery) {
      navigate(ScreenNames.checkoutStack, { screen: ScreenNames.deliveryCheckout, params: {} });
    } else navigate(ScreenNames.checkoutStack, { screen: ScreenNames.collectCheckout });
  }

  // Reads the basket, the member and the order mode anew at each step, as they can change during
  // the service's check.
  async function goToCheckout() {
    // Before the service's check, which may refuse them without a reason that customers understand.
    const { offers, activeRewards } = getPromotions();
    if (removeEndedPromotions([...offers, ...activeRewards])) {
      explain(localizeString('basket.promotionEnded'));
      return;
    }
    if (!keepsToRules()) return;

    const isForDelivery = () => isDelivery(getServiceTypeAdapter());
    if (userSlice.getUser(store.getState()) && !isForDelivery()) {
      const tellObstacle = await findObstacle();
      if (!isFocused()) return;
      if (tellObstacle) {
        tellObstacle();
        return;
      }
      // The restaurant may have opened again since the app last asked.
      if (!isBasketValid('checkout')) await askRestaurant();
      if (!isFocused()) return;
    } else {
      await askRestaurant();
      if (!isFocused()) return;
    }
    if (!keepsToRules()) return;
    if (!getServiceTypeAdapter()) {
      navigate(ScreenNames.serviceTypeSelect, { basket: true });
      return;
    }
    // Nobody should sign up only to learn that the restaurant has closed.
    if (!isBasketValid('checkout')) {
      explain(getReason());
      return;
    }
    trackStart();
    handleCheckoutNavigation(isForDelivery());
  }

  return {
    isAskingRestaurant,
    goToCheckout: () => oneAtATime(async () => whenOnline(goToCheckout)),
  };
}
