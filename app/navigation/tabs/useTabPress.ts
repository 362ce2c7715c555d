import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { RootState } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import type { TabName } from '#/navigation/tabs/resetTabs';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';

export type TabOverlays = { showVexaDeliveryModal: () => void; showStartOrderModal: () => void };

const pressEvents: Record<TabName, string> = {
  [ScreenNames.tabHome]: events.home_nav,
  [ScreenNames.tabOffers]: events.rewards_nav,
  [ScreenNames.tabOrder]: events.menu_nav,
  [ScreenNames.tabRecents]: events.orders_nav,
  [ScreenNames.tabMore]: events.more_nav,
};

/** Handles a press on a tab; `switchTab` does what the bar does by default. */
export function useTabPress({ showVexaDeliveryModal, showStartOrderModal }: TabOverlays) {
  const basketHasItems = useSelector(({ Basket }: RootState) => Basket.items.size > 0);
  const { serviceType } = useOrderTypeAdapter();
  const { navigate } = useNavigation();
  const resetToTakeAway = useResetToTakeAway();
  const { trackEvent } = useEventTracker();

  /** The home screen starts a collection, so a delivery order has to end first. */
  async function pressHome(switchTab: () => void) {
    if (isDelivery(serviceType)) {
      if (basketHasItems) return showVexaDeliveryModal();
      await resetToTakeAway();
    }
    switchTab();
  }

  /** Shows the menu as the customer left it; if it is in front already, scrolls to its top. */
  function pressOrder(switchTab: () => void) {
    if (!basketHasItems) return showStartOrderModal();
    switchTab();
    navigate(ScreenNames.tabs, {
      screen: ScreenNames.tabOrder,
      params: { screen: ScreenNames.menu, pop: true },
    });
  }

  return async (tab: TabName, switchTab: () => void) => {
    if (tab === ScreenNames.tabHome) await pressHome(switchTab);
    else if (tab === ScreenNames.tabOrder) pressOrder(switchTab);
    else switchTab();
    trackEvent(pressEvents[tab]);
  };
}
