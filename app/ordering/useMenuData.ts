import { useConfig } from '#/core/config/ConfigProvider';
import { useExperiment } from '#/core/config/features/useExperiment';
import { useUser } from '#/core/member/UserProvider';
import { buildMenuSections } from '#/ordering/menuSections';
import type { ShownSection } from '#/ordering/menuSections';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { usePromotions } from '#/promotions/PromotionsProvider';

/**
 * The menu as its screens list it, offers and rewards first; empty without a menu. The list stays
 * the same until something in it changes.
 */
export function useMenuData(): ShownSection[] {
  const config = useConfig();
  const { menuData } = useV10MenuAdapter();
  const { user } = useUser();
  const { offers, menuRewards } = usePromotions();
  const isForDelivery = isDelivery(useOrderTypeAdapter().serviceType);
  const loggedOutOffers = useExperiment('logged_out_offers_menu').data;

  const hasOffers = config.isOffersAvailable && (!isForDelivery || config.showOffersInDeliveryMenu);
  const hasRewards = !isForDelivery || config.showRewardsInDeliveryMenu;
  return buildMenuSections(menuData, {
    isDelivery: isForDelivery,
    offers: hasOffers ? offers : [],
    rewards: hasRewards ? menuRewards : [],
    loggedOutOffers: !user && config.enableLoggedOutOffersMenu ? loggedOutOffers : [],
  });
}
