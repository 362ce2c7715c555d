import { useConfig } from '#/core/config/ConfigProvider';
import { useUser } from '#/core/member/UserProvider';
import { useV10MenuAdapter } from '#/menu/useV10Menu';
import { buildMenuSections } from '#/ordering/menuSections';
import type { MenuSection } from '#/ordering/menuSections';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useExperiment } from '#/providers/useExperiment';
import { SERVICE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';

/**
 * The menu as its screens list it, offers and rewards first; empty without a menu. The same list until
 * something in it changes.
 */
export function useMenuData(): MenuSection[] {
  const config = useConfig();
  const { menuData } = useV10MenuAdapter();
  const { user } = useUser();
  const { offers, menuRewards } = usePromotions();
  const isDelivery = useOrderTypeAdapter().serviceType === SERVICE_TYPE.DELIVERY;
  const loggedOutOffers = useExperiment('logged_out_offers_menu').data;

  const hasOffers = config.isOffersAvailable && (!isDelivery || config.showOffersInDeliveryMenu);
  const hasRewards = !isDelivery || config.showRewardsInDeliveryMenu;
  return buildMenuSections(menuData, {
    isDelivery,
    offers: hasOffers ? offers : [],
    rewards: hasRewards ? menuRewards : [],
    loggedOutOffers: !user && config.enableLoggedOutOffersMenu ? loggedOutOffers : [],
  });
}
