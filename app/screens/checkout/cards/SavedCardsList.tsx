import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { SavedCard } from '#/payments/paymentTypes';
import { getSavedCardIcon } from '#/payments/savedCards/savedCards';
import { SavedCardsRow } from '#/screens/checkout/cards/SavedCardsRow';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  cards: SavedCard[];
  onChoose: (card: SavedCard) => void;
  onDelete: (id: string) => void;
};

export const testIds = {
  row: 'SavedCardRow:PaymentCardSelection',
  helpMessage: 'SavedCardsListHelpMessage:PaymentCardSelection',
  noCardsMessage: 'NoSavedCardsMessage:PaymentCardSelection',
} as const;

/** The member's saved cards, or that there are none. */
export function SavedCardsList({ cards, onChoose, onDelete }: Props) {
  const isEmpty = cards.length === 0;
  return (
    <View style={styles.list}>
      <Text type="title" accessibilityRole="header">
        {localizeString('paymentCards.savedCardsTitle')}
      </Text>
      {cards.map((card) => (
        <SavedCardsRow
          key={card.id}
          title={localizeString('paymentCards.maskedSavedCardNumber', {
            cardLastFour: card.cardLastFour,
          })}
          expiryDate={card.endDate}
          isExpired={card.isExpired}
          savedCardIcon={getSavedCardIcon(card)}
          address={card.billingAddress}
          onPress={card.isExpired ? undefined : () => onChoose(card)}
          onDelete={() => onDelete(card.id)}
          testID={testIds.row}
        />
      ))}
      <Text
        type="small"
        textAlign="center"
        testID={isEmpty ? testIds.noCardsMessage : testIds.helpMessage}
      >
        {isEmpty
          ? localizeString('paymentCards.noSavedCardsText')
          : localizeString('paymentCards.savedCardsHelpText')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.xSmall } });
