import { useState } from 'react';
import { useFormState } from 'react-hook-form';

import { useBasketValidity } from '#/basket/useBasketValidity';
import type { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { CheckoutPage } from '#/screens/checkout/CheckoutPage';
import { CheckoutDeliveryDetails } from '#/screens/checkout/delivery/CheckoutDeliveryDetails';
import { CustomerDetails } from '#/screens/checkout/delivery/CustomerDetails';
import { useBasketDeliveryStrategy } from '#/screens/checkout/delivery/useBasketDeliveryStrategy';
import { useDeliveryForm } from '#/screens/checkout/delivery/useDeliveryForm';
import { useDeliveryObstacle } from '#/screens/checkout/delivery/useDeliveryObstacle';
import { CheckoutOverlays } from '#/screens/checkout/flow/CheckoutOverlays';
import { useCheckout } from '#/screens/checkout/flow/useCheckout';
import { useConfirmedMemberCheck } from '#/screens/checkout/flow/useConfirmedMemberCheck';
import { usePayPress } from '#/screens/checkout/usePayPress';
import { Divider } from '#/ui-kit/components/layout/Divider';

export const testIds = { loadingOverlay: 'CheckoutVEXADelivery:LoadingOverlay' } as const;

/** Where the member pays for a delivery. */
export function DeliveryCheckoutScreen({ route }: ScreenProps<ScreenNames.deliveryCheckout>) {
  const whenOnline = useWhenOnline();
  const obstacle = useDeliveryObstacle();
  // A newer menu may not have the food as it was chosen.
  const { valid: isOnSale } = useBasketValidity('basket');
  const [refusals, setRefusals] = useState(0);
  const isMemberConfirmed = useConfirmedMemberCheck();
  const { form, isNumberVerified } = useDeliveryForm(route.params?.otpStatus);
  const { isValid } = useFormState({ control: form.control });
  const { status, begin, pay, payAgain, closeFailure, finish } = useCheckout({
    strategy: useBasketDeliveryStrategy(),
    mayPay: () => whenOnline(mayPay) ?? false,
    onSavedCard: (paymentMethod) => form.setValue('paymentMethod', paymentMethod),
  });

  /** Whether a customer with a connection may pay now; tells why not. */
  function mayPay(): boolean {
    if (obstacle) {
      // `CheckoutDeliveryDetails` scrolls to the obstacle.
      setRefusals((count) => count + 1);
      return false;
    }
    // `BasketWarnings` say why.
    return isOnSale && isMemberConfirmed();
  }

  const { isAsking, press } = usePayPress(
    isValid && obstacle !== undefined,
    () => void begin(form.handleSubmit(pay)),
  );

  return (
    <>
      <CheckoutOverlays
        type="delivery"
        status={status}
        onError={closeFailure}
        onPayAgain={() => payAgain(form.handleSubmit(pay))}
        onComplete={finish}
      />
      <CheckoutPage
        status={status}
        control={form.control}
        loadingTestID={testIds.loadingOverlay}
        warnings={<BasketWarnings showWarnings={!isOnSale} />}
        isReady={isValid && !obstacle && isOnSale}
        isAsking={isAsking}
        onPay={press}
      >
        <CustomerDetails control={form.control} isNumberVerified={isNumberVerified} />
        <Divider />
        <CheckoutDeliveryDetails control={form.control} obstacle={obstacle} refusals={refusals} />
      </CheckoutPage>
    </>
  );
}
