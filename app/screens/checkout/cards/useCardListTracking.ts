import { useEffect, useEffectEvent } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import type { useSavedCards } from '#/payments/savedCards/useSavedCards';

type CardList = Pick<
  ReturnType<typeof useSavedCards>,
  'savedCardsLoading' | 'savedCardsError' | 'savedCardsResults'
>;

/** Reports each list of saved cards that arrives, and each failure. */
export function useCardListTracking(list: CardList) {
  const { savedCardsLoading, savedCardsError, savedCardsResults } = list;
  const { trackEvent } = useEventTracker();

  const reportFailure = useEffectEvent(() =>
    trackEvent(events.errorOccurred, {
      link_name: 'listSavedCards',
      error_name: localizeString('paymentCards.savedCardsErrorText'),
      error_code: 'listSavedCards',
      error_type: 'savedCards',
    }),
  );
  const failure = savedCardsLoading ? null : savedCardsError;
  useEffect(() => {
    if (failure) reportFailure();
  }, [failure]);

  const reportCards = useEffectEvent(() =>
    trackEvent(events.savedCardsStatus, {
      card_exp: savedCardsResults.some(({ isExpired }) => isExpired),
      card_act: savedCardsResults.some(({ isExpired }) => !isExpired),
    }),
  );
  const isLoaded = !savedCardsLoading && !savedCardsError;
  const cardIds = savedCardsResults.map(({ id }) => id).join();
  useEffect(() => {
    if (isLoaded) reportCards();
  }, [isLoaded, cardIds]);
}
