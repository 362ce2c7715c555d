import { useContext } from 'react';

import { useDiscounts } from '#/discounts/DiscountsProvider';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { ContentCardsContext } from '#/providers/ContentCardsProvider';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';

/** Reloads what a member has: discounts, rewards and offers, the invite to a game, the inbox. */
export function useRefreshLoyalty() {
  const { isConnected } = useNetworkConnectionContext();
  const { refetch: refetchDiscounts } = useDiscounts();
  const { refreshRewards, refetchInvite } = usePromotions();
  const { refreshCards } = useContext(ContentCardsContext);

  /** Waits for the rewards and offers alone, and never fails. */
  async function refresh() {
    if (!isConnected) return;
    void refetchDiscounts('GB');
    void refreshCards();
    // Whoever they belong to has logged a failure, and shows it.
    refetchInvite().catch(() => {});
    await refreshRewards?.().catch(() => {});
  }

  return { refresh };
}
