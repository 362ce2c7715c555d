import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';

import { isBasketValid, VALIDATION_MESSAGES } from '#/basket/basketValidity';
import { useBasket } from '#/basket/useBasket';
import { useBasketValidity } from '#/basket/useBasketValidity';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames, modalNames } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { ServiceTypeCard } from '#/ordering/restaurant/ServiceTypeCard';
import { useAlert } from '#/providers/AlertProvider';
import { useBagQuestion } from '#/screens/checkout/bag/useBagQuestion';
import { CheckoutPage } from '#/screens/checkout/CheckoutPage';
import { useBasketClickAndCollectStrategy } from '#/screens/checkout/collect/useBasketClickAndCollectStrategy';
import { CheckoutOverlays } from '#/screens/checkout/flow/CheckoutOverlays';
import { useCheckout } from '#/screens/checkout/flow/useCheckout';
import { useConfirmedMemberCheck } from '#/screens/checkout/flow/useConfirmedMemberCheck';
import { readOrderChoices, useKeptOrderChoices } from '#/screens/checkout/form/orderChoices';
import { usePayPress } from '#/screens/checkout/usePayPress';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { generateCheckoutSchema } from '#/ui-kit/forms/schemas';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';

export const testIds = { loadingOverlay: 'Checkout:LoadingOverlay' } as const;

/** Where the member pays for an order to collect. */
export function CollectCheckoutScreen() {
  const { navigate } = useNavigation();
  const { isMobileOrderingAvailable } = useConfig();
  const whenOnline = useWhenOnline();
  const { displayAlert } = useAlert();
  const { trackEvent } = useEventTracker();
  const { validateDisruptiveBasketItems } = useBasket();
  const { valid, errors } = useBasketValidity('payment');
  const isMemberConfirmed = useConfirmedMemberCheck();
  useBagQuestion();
  const [showWarnings, setShowWarnings] = useState(false);

  const form = useForm<CheckoutFormValues>({
    resolver: zodResolver(generateCheckoutSchema()),
    mode: 'all',
    defaultValues: { paymentMethod: readOrderChoices().paymentMethod },
  });
  useKeptOrderChoices(form.subscribe);
  const { status, begin, pay, payAgain, closeFailure, finish } = useCheckout({
    strategy: useBasketClickAndCollectStrategy(),
    mayPay: () => whenOnline(mayPay) ?? false,
    onSavedCard: (paymentMethod) => form.setValue('paymentMethod', paymentMethod),
  });

  /** Whether a customer with a connection may pay now; tells why not. */
  function mayPay(): boolean {
    if (!isMobileOrderingAvailable) {
      displayAlert(ALERT_TYPE.ERROR_V2, {
        header: localizeString('global.mobileOrderSwitchedOff'),
        message: localizeString('global.mobileOrderSwitchedOffMessage'),
        buttonText: localizeString('global.goBackToHomePage'),
        onCloseCallback: () => navigate(ScreenNames.tabHome),
      });
      return false;
    }
    if (!isMemberConfirmed()) return false;
    const isValid = isBasketValid('payment', [validateDisruptiveBasketItems]);
    if (!isValid) setShowWarnings(true);
    return isValid;
  }

  function returnToCheckout() {
    trackEvent(events.linkClicked, {
      link_name: linkNames.returnToCheckout,
      modal_screen_name: modalNames.orderFailed,
    });
    closeFailure();
  }

  const isComplete = form.formState.isValid;
  const isClosed = errors.includes(VALIDATION_MESSAGES.SERVICE_TYPE_CLOSED);
  const { isAsking, press } = usePayPress(
    isComplete && isClosed,
    () => void begin(form.handleSubmit(pay)),
  );

  return (
    <>
      <CheckoutOverlays
        type="collect"
        status={status}
        onError={returnToCheckout}
        onPayAgain={() => payAgain(form.handleSubmit(pay))}
        onComplete={finish}
      />
      <CheckoutPage
        status={status}
        control={form.control}
        loadingTestID={testIds.loadingOverlay}
        warnings={<BasketWarnings phase="payment" showWarnings={showWarnings} />}
        isReady={isMobileOrderingAvailable && isComplete && valid}
        isAsking={isAsking}
        onPay={press}
        payText={
          isMobileOrderingAvailable ? undefined : localizeString('global.mobileOrderNotAvailable')
        }
      >
        <BasketRestaurantCard changeLabel={localizeString('basket.change')} goToCheckout />
        <ServiceTypeCard changeLabel={localizeString('basket.change')} isBasket />
      </CheckoutPage>
    </>
  );
}
