import { useEffect, useEffectEvent, useReducer } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useFetchUser } from '#/core/member/useFetchUser';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useMigrations } from '#/orderState/migration/useMigrations';
import { usePromotions } from '#/promotions/PromotionsProvider';

/** Refreshes the member, discounts and rewards each time the app returns to the foreground. */
export function AppStateProvider({ children }: PropsWithChildren) {
  const { isLoyaltyAvailable } = useConfig();
  const { refresh: refreshMember } = useFetchUser();
  const { migrateLocalisedData } = useMigrations();
  const { refetch: refetchDiscounts } = useDiscounts();
  const { refreshRewards, refetchInvite } = usePromotions();

  // Starts the other refreshes after this one, so that they use its member and flags.
  const [memberRefreshes, countMemberRefresh] = useReducer((count: number) => count + 1, 0);
  useReturnToForeground(() => void refreshMember().then(countMemberRefresh));

  const refreshOthers = useEffectEvent(() => {
    migrateLocalisedData();
    if (!isLoyaltyAvailable) return;
    void refetchDiscounts('GB');
    // These failures are already logged.
    refreshRewards?.().catch(() => {});
    refetchInvite().catch(() => {});
  });
  useEffect(() => {
    if (memberRefreshes > 0) refreshOthers();
  }, [memberRefreshes]);

  return children;
}
