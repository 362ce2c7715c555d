import { useConfig } from '#/core/config/ConfigProvider';

/**
 * Whether the tab for offers and rewards is there. Without it, don't show anything that leads
 * there.
 */
export function useHasOffersTab(): boolean {
  const { isLoyaltyAvailable, isOffersAvailable } = useConfig();
  return isLoyaltyAvailable && isOffersAvailable;
}
