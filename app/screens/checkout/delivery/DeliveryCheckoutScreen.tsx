import { useFormState } from 'react-hook-form';

import { useBasket } from '#/basket/useBasket';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { SERVICE_TYPE } from '#/restaurants/orderType/orderTypes';
import { CheckoutPage } from '#/screens/checkout/CheckoutPage';
import { CustomerDetails } from '#/screens/checkout/delivery/CustomerDetails';
import { RiderInstructions } from '#/screens/checkout/delivery/RiderInstructions';
import { useBasketDeliveryStrategy } from '#/screens/checkout/delivery/useBasketDeliveryStrategy';
import { useDeliveryForm } from '#/screens/checkout/delivery/useDeliveryForm';
import { CheckoutLayers } from '#/screens/checkout/road/CheckoutLayers';
import { useCheckout } from '#/screens/checkout/road/useCheckout';
import { useMemberCheck } from '#/screens/checkout/road/useMemberCheck';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';

export const testIds = { loadingOverlay: 'CheckoutVEXADelivery:LoadingOverlay' } as const;

/** Where the member pays for a delivery. */
export function DeliveryCheckoutScreen({ route }: ScreenProps<'basket_payment_vexa_delivery'>) {
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  const { isOpen } = useServiceTypeHours(SERVICE_TYPE.DELIVERY);
  const { deliveryQuote, deliveryTime, selectedStore } = useFindDeliveryAddressAndStore();
  const { validateDisruptiveBasketItems } = useBasket();
  const isMemberConfirmed = useMemberCheck();
  const { form, isNumberVerified } = useDeliveryForm(route.params?.otpStatus);
  const { isValid } = useFormState({ control: form.control });
  const { status, begin, pay, closeFailure, finish } = useCheckout({
    strategy: useBasketDeliveryStrategy(),
    mayPay,
    onSavedCard: (paymentMethod) => form.setValue('paymentMethod', paymentMethod),
  });

  const isInTime = validateDisruptiveBasketItems().valid;
  const canDeliver = isOpen && Boolean(deliveryTime && deliveryQuote) && isInTime;

  function mayPay(): boolean {
    // The page says why.
    if (!canDeliver) return false;
    if (!isConnected) void showNoConnectionAlert();
    return isConnected && isMemberConfirmed();
  }

  return (
    <>
      <CheckoutLayers type="delivery" status={status} onError={closeFailure} onComplete={finish} />
      <CheckoutPage
        status={status}
        control={form.control}
        loadingTestID={testIds.loadingOverlay}
        warnings={<BasketWarnings showWarnings={!isInTime} />}
        isReady={isValid && canDeliver}
        onPay={() => void begin(form.handleSubmit(pay))}
      >
        <CustomerDetails control={form.control} isNumberVerified={isNumberVerified} />
        <Divider />
        <Text type="title">{localizeString('checkoutVexaDelivery.deliveryDetailsTitle')}</Text>
        <DeliveryEstimation
          noDriverAvailable={localizeString('deliveryAddress.driverUnavailableCheckoutScreen')}
          deliveryPartner={selectedStore?.deliveryPartner}
          showDeliveryPartnerLogo
          checkoutSection={<RiderInstructions control={form.control} />}
        />
      </CheckoutPage>
    </>
  );
}
