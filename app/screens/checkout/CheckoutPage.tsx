import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useVEXAFoundation } from '#/basket/useVEXAFoundation';
import { OrderTotal } from '#/ordering/orderTotal/OrderTotal';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';
import { SavedCardsErrorToast } from '#/screens/checkout/cards/SavedCardsErrorToast';
import type { CheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';
import type { CheckoutFormControl } from '#/screens/checkout/form/paymentMethodField';
import { PaymentTypeOptions } from '#/screens/checkout/form/PaymentTypeOptions';
import { PayNowButton } from '#/screens/checkout/form/PayNowButton';
import { TermsAndConditions } from '#/screens/checkout/form/TermsAndConditions';
import { VexaFoundationCard } from '#/screens/checkout/form/VexaFoundationCard';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { LoadingOverlay } from '#/ui-kit/components/modals/LoadingOverlay';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props<Values extends CheckoutFormValues, Output> = PropsWithChildren<{
  status: CheckoutStatus;
  control: CheckoutFormControl<Values, Output>;
  /** Shown between the total and the terms. */
  warnings?: ReactNode;
  /** Nothing keeps the customer from paying. */
  isReady: boolean;
  /** The services are asked whether the order can be placed after all. */
  isAsking: boolean;
  onPay: () => void;
  /** Replaces the pay button's own text. */
  payText?: string;
  /** Of the overlay that waits for the saved cards. */
  loadingTestID: string;
}>;

const busy: CheckoutStatus['name'][] = [
  'creating order',
  'paying order',
  'waiting for successful order status',
];

/** The form of both checkouts: fields of their own as children, then payment and total. */
export function CheckoutPage<Values extends CheckoutFormValues, Output>({
  status,
  control,
  warnings,
  isReady,
  isAsking,
  onPay,
  payText,
  loadingTestID,
  children,
}: Props<Values, Output>) {
  const { isEnabled: hasDonations } = useVEXAFoundation();
  const { savedCardsLoading, savedCardsResults, savedCardsError, refreshSavedCards } =
    useSavedCards();
  const areCardsUnknown = savedCardsLoading && savedCardsResults.length === 0;
  // The page itself, as no overlay may be open under the gateway's sheet.
  const isBlocked = isAsking || status.name === 'paying order';
  return (
    <View pointerEvents={isBlocked ? 'none' : 'auto'} style={styles.screen}>
      {areCardsUnknown ? <LoadingOverlay testID={loadingTestID} /> : null}
      {savedCardsError ? <SavedCardsErrorToast onPress={refreshSavedCards} /> : null}
      <FormWrapper containerStyle={styles.screen} scrollViewStyle={styles.content}>
        {children}
        <Divider />
        <PaymentTypeOptions control={control} />
        <Divider />
        {hasDonations ? (
          <>
            <VexaFoundationCard />
            <Divider />
          </>
        ) : null}
        {/* `OrderTotal` has side margins of its own. */}
        <View style={styles.total}>
          <OrderTotal />
        </View>
        {warnings}
        <TermsAndConditions />
        <PayNowButton
          isValid={isReady}
          isLoading={isAsking || busy.includes(status.name)}
          onPress={onPay}
          formControl={control}
          text={payText}
        />
      </FormWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  content: { gap: spacing.medium, padding: spacing.medium },
  total: { marginHorizontal: -spacing.medium },
});
