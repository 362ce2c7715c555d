import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { ScreenNames } from '#/core/ScreenNames';
import type { BillingAddress, CardSelectionResult, SavedCard } from '#/payments/paymentTypes';

/** Asks which card to pay with; without saved cards, asks for a new one's billing address. */
export function useCardChoice(savedCards: SavedCard[]) {
  const { navigate } = useNavigation();
  const lastAddress = useRef<BillingAddress>(undefined);

  return function askForCard(onChosen: (choice: CardSelectionResult) => void) {
    function take(choice: CardSelectionResult) {
      if (choice.type === 'new-card') lastAddress.current = choice.billingAddress;
      onChosen(choice);
    }

    if (savedCards.length > 0) {
      navigate(ScreenNames.paymentCardSelection, {
        onComplete: take,
        defaultBillingAddressValues: lastAddress.current,
      });
    } else {
      navigate(ScreenNames.billingAddressSelection, {
        onComplete: (billingAddress) => take({ type: 'new-card', billingAddress }),
        defaultValues: lastAddress.current,
      });
    }
  };
}
