import { useEffect } from 'react';

import { store } from '#/core/globalStore/store';
import { readMemberId } from '#/core/member/readMemberId';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import type { DeliveryCheckoutFormValues } from '#/ui-kit/forms/schemas';

type Choices = Partial<Pick<DeliveryCheckoutFormValues, 'paymentMethod' | 'driverInstructions'>>;

/** Of the order in the basket; in memory only, as they may name a card. */
let kept: { choices: Choices; memberId?: string; address?: string } = { choices: {} };

// An emptied basket begins another order.
store.subscribe(() => {
  if (store.getState().Basket.items.size === 0) kept = { choices: {} };
});

const readAddress = () => getOrderDestination().address?.summaryline;

/** What the member has chosen for this order at a checkout that is closed by now. */
export function readOrderChoices(): Choices {
  const { choices, memberId, address } = kept;
  if (memberId !== readMemberId()) return {};
  // The door is another one elsewhere.
  return address === readAddress() ? choices : { paymentMethod: choices.paymentMethod };
}

/** Keeps what is chosen in a checkout's form until the order is placed or given up. */
export function useKeptOrderChoices(
  subscribe: (options: {
    formState: { values: true };
    callback: (form: { values: Choices }) => void;
  }) => () => void,
) {
  useEffect(
    () =>
      subscribe({
        formState: { values: true },
        callback({ values: { paymentMethod, driverInstructions } }) {
          const memberId = readMemberId();
          // The end of a session takes the card out of the form.
          if (!memberId) return;
          const choices = { paymentMethod, driverInstructions };
          kept = { choices, memberId, address: readAddress() };
        },
      }),
    [subscribe],
  );
}
