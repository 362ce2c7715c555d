import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { hasApplePay } from '#/core/platform/payment/applePay';
import { localizeString } from '#/core/texts/localizeString';
import { useGooglePayContext } from '#/payments/GooglePayProvider';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { toPaymentMethod } from '#/payments/savedCards/savedCards';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';
import { AcceptedCards } from '#/screens/checkout/form/AcceptedCards';
import { usePaymentMethodField } from '#/screens/checkout/form/paymentMethodField';
import type { CheckoutFormControl } from '#/screens/checkout/form/paymentMethodField';
import { PaymentOption } from '#/screens/checkout/form/PaymentOption';
import { SavedCardOption } from '#/screens/checkout/form/SavedCardOption';
import { Text } from '#/ui-kit/components/texts/Text';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { useFieldHandle } from '#/ui-kit/forms/formScroll';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';
import { spacing } from '#/ui-kit/theme/theme';

type Props<Values extends CheckoutFormValues, Output> = {
  /** Of a form with the field "paymentMethod". */
  control: CheckoutFormControl<Values, Output>;
};

export const testIds = {
  buildIn: 'OptionPickerItem:BuildIn',
  savedCard: 'OptionPickerItem:SavedCard',
  card: 'OptionPickerItem:Card',
} as const;

const wallets = {
  ApplePay: { label: 'checkout.applePay', iconName: 'applePay' },
  GooglePay: { label: 'checkout.googlePay', iconName: 'googlePay' },
} as const;

/** What the option for another card is called on the screen and in analytics. */
function nameCardOption(isSavedCardsEnabled: boolean, hasSavedCard: boolean) {
  if (!isSavedCardsEnabled) return { label: 'checkout.payByCard', paymentType: 'Card' };
  return hasSavedCard
    ? { label: 'checkout.addOrchangeCardLabel', paymentType: 'NewOrDifferentCard' }
    : { label: 'checkout.addNewCardLabel', paymentType: 'NewCard' };
}

/** The saved card on offer: the one chosen last, else the first. */
function useOfferedCard(chosenId: string | undefined) {
  const { isEnabled, savedCardsLoading, savedCardsResults } = useSavedCards();
  const [lastChosenId, setLastChosenId] = useState(chosenId);
  if (chosenId && chosenId !== lastChosenId) setLastChosenId(chosenId);

  const card =
    savedCardsResults.find(({ id }) => id === lastChosenId) ?? savedCardsResults.at(0) ?? null;
  const isChosen = card !== null && card.id === chosenId && !card.isExpired;
  return {
    isEnabled,
    card,
    isChosen,
    /** Whether the chosen card has expired or left the list, so that the screen marks none. */
    isChoiceGone: chosenId !== undefined && !isChosen && !savedCardsLoading,
  };
}

/** How the customer wants to pay: with the phone's wallet, a card used before, or another card. */
export function PaymentTypeOptions<Values extends CheckoutFormValues, Output>({
  control,
}: Props<Values, Output>) {
  const { field, fieldState } = usePaymentMethodField(control);
  const section = useRef<View>(null);
  useFieldHandle(field.ref, section);
  const { isGooglePayAvailable } = useGooglePayContext();
  const { trackEvent } = useEventTracker();
  const chosen: PaymentMethod | undefined = field.value;
  const { isEnabled, card, isChosen, isChoiceGone } = useOfferedCard(
    chosen?.type === 'SavedCard' ? chosen.card.id : undefined,
  );

  const clearChoice = useEffectEvent(() => field.onChange(undefined));
  useEffect(() => {
    if (isChoiceGone) clearChoice();
  }, [isChoiceGone]);

  const reportExpired = useEffectEvent(() => trackEvent(events.cardExpired));
  const isExpired = card?.isExpired === true;
  useEffect(() => {
    if (isExpired) reportExpired();
  }, [isExpired]);

  function choose(method: PaymentMethod, paymentType: string = method.type) {
    trackEvent(events.paymentType, { payment_type: paymentType });
    field.onChange(method);
  }

  const wallet = hasApplePay() ? 'ApplePay' : isGooglePayAvailable && 'GooglePay';
  const otherCard = nameCardOption(isEnabled, card !== null);
  const title = localizeString('checkout.paymentType');
  const problem = fieldState.error && localizeString('checkout.paymentMissingError');
  useAnnouncement(problem);
  return (
    <View ref={section} style={styles.section}>
      <Text type="title" accessibilityRole="header">
        {title}
      </Text>
      <View accessibilityRole="radiogroup" accessibilityLabel={title}>
        {wallet ? (
          <PaymentOption
            text={localizeString(wallets[wallet].label)}
            iconName={wallets[wallet].iconName}
            selected={chosen?.type === wallet}
            onPress={() => choose({ type: wallet })}
            testID={testIds.buildIn}
          />
        ) : null}
        {card ? (
          <SavedCardOption
            card={card}
            selected={isChosen}
            onPress={() => choose(toPaymentMethod(card))}
            testID={testIds.savedCard}
          />
        ) : null}
        <PaymentOption
          text={localizeString(otherCard.label)}
          iconName="payment"
          selected={chosen?.type === 'Card'}
          onPress={() => choose({ type: 'Card' }, otherCard.paymentType)}
          testID={testIds.card}
        />
      </View>
      {problem ? (
        <ErrorLine icon="newErrorOutline" type="smallSemi">
          {problem}
        </ErrorLine>
      ) : null}
      <AcceptedCards />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.xSmall } });
