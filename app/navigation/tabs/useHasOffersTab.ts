import { useConfig } from '#/core/config/ConfigProvider';

/** Whether there is a tab for offers and rewards. Without it, nothing that leads there may be shown. */
export function useHasOffersTab(): boolean {
  const { isLoyaltyAvailable, isOffersAvailable } = useConfig();
  return isLoyaltyAvailable && isOffersAvailable;
}
