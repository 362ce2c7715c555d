import { localizeString } from '#/core/texts/localizeString';
import type { SavedCard } from '#/payments/paymentTypes';
import { getSavedCardIcon } from '#/payments/savedCards/savedCards';
import { PaymentOption } from '#/screens/checkout/form/PaymentOption';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { card: SavedCard; selected: boolean; onPress: () => void; testID: string };

/** Pays with a card used before, unless it has expired. */
export function SavedCardOption({ card, ...option }: Props) {
  const { cardLastFour, endDate, isExpired } = card;
  return (
    <PaymentOption
      {...option}
      text={localizeString('checkout.maskedSavedCardNumber', { cardLastFour })}
      iconName={getSavedCardIcon(card)}
      disabled={isExpired}
    >
      {isExpired ? (
        <Text type="medium" color="error">
          {localizeString('checkout.cardExpiredLabel')}
        </Text>
      ) : (
        <Text type="medium">{`${localizeString('checkout.cardExpiryDateLabel')}: ${endDate}`}</Text>
      )}
    </PaymentOption>
  );
}
