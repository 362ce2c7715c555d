import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import type { SavedCard } from '#/payments/paymentTypes';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';
import { CardListError } from '#/screens/checkout/cards/CardListError';
import { SavedCardsList } from '#/screens/checkout/cards/SavedCardsList';
import { useCardListTracking } from '#/screens/checkout/cards/useCardListTracking';
import { useReturnChoice } from '#/screens/checkout/useReturnChoice';
import { CtaCard } from '#/ui-kit/components/cards/CtaCard';
import { LoadingOverlay } from '#/ui-kit/components/modals/LoadingOverlay';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  addNewCardsButton: 'AddNewCardsButton:PaymentCardSelection',
  loadingOverlay: 'PaymentCards:LoadingOverlay',
} as const;

/** Asks which card to pay with: one used before, or a new one with its billing address. */
export function PaymentCardSelectionScreen({
  route,
}: ScreenProps<ScreenNames.paymentCardSelection>) {
  const { onComplete, defaultBillingAddressValues } = route.params;
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const savedCards = useSavedCards();
  const { savedCardsResults, savedCardsLoading, savedCardsError } = savedCards;
  const returnChoice = useReturnChoice(onComplete);
  useCardListTracking(savedCards);

  function choose(savedCard: SavedCard) {
    returnChoice({ type: 'saved-card', savedCard }, () =>
      trackEvent(events.paymentType, { payment_type: 'SavedCard' }),
    );
  }

  function addCard() {
    trackEvent(events.paymentType, { payment_type: 'NewCard' });
    navigate(ScreenNames.billingAddressSelection, {
      // The billing address screen returns to the checkout by itself, past this screen.
      onComplete: (billingAddress) => onComplete({ type: 'new-card', billingAddress }),
      defaultValues: defaultBillingAddressValues,
    });
  }

  function deleteCard(id: string) {
    trackEvent(events.linkClicked, { link_name: 'deleteSavedCard' });
    void savedCards.deleteSavedCard(id);
  }

  function retry() {
    trackEvent(events.linkClicked, {
      link_name: 'retrySavedCards',
      detailed_msg: localizeString('paymentCards.savedCardsErrorText'),
    });
    savedCards.refreshSavedCards();
  }

  function drawCards() {
    if (savedCardsResults.length === 0) {
      if (savedCardsLoading) return <LoadingOverlay testID={testIds.loadingOverlay} />;
      if (savedCardsError) return <CardListError onRetry={retry} />;
    }
    return <SavedCardsList cards={savedCardsResults} onChoose={choose} onDelete={deleteCard} />;
  }

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <CtaCard
        textLeft={localizeString('paymentCards.addNewCardButtonText')}
        iconName="qtyPlus"
        iconSize={22}
        onPress={addCard}
        testID={testIds.addNewCardsButton}
      />
      {drawCards()}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  content: { gap: spacing.medium, padding: spacing.medium },
});
