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

  /** Resolves once the rewards and offers are there or have failed; never rejects. */
  async function refresh() {
    if (!isConnected) return;
    void refetchDiscounts('GB');
    void refreshCards();
    // `PromotionsProvider` logs and shows a failure.
    refetchInvite().catch(() => {});
    await refreshRewards?.().catch(() => {});
  }

  return { refresh };
}
