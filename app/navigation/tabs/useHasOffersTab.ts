import { useConfig } from '#/core/config/ConfigProvider';

/** Whether there is a tab for offers and rewards. If not, nothing may lead there. */
export function useHasOffersTab(): boolean {
  const { isLoyaltyAvailable, isOffersAvailable } = useConfig();
  return isLoyaltyAvailable && isOffersAvailable;
}
