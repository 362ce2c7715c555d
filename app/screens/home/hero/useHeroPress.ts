import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import type { EventParams } from '#/core/analytics/EventTracker';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { store } from '#/core/globalStore/store';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { getProductByPosItemIdAdapter } from '#/orderState/activeMenu';
import { useAlert } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { hasBasketItems } from '#/screens/home/hasBasketItems';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { openOffers } from '#/screens/home/openOffers';

type Ways = {
  onResetItemPressed: () => void;
  setIsOrderModalVisible: (isVisible: boolean) => void;
};

const actionName = actions.newHomeScreenActions.homeBannerClick;

function eventOf({ isOffer, extras }: HeroCard): [name: string, params: EventParams] {
  const { id, goToMenuCategory, goToMenu } = extras;
  if (isOffer) return [events.offerInHeroCarousel, { actionName, productId: id }];
  if (id) return [events.hero_product, { actionName, product_id: id }];
  if (goToMenuCategory) {
    return [events.hero_category, { actionName, category_name: goToMenuCategory }];
  }
  return [events.hero_menu, { actionName, go_to_menu: goToMenu }];
}

/** What a press on a card of the hero carousel does. */
export function useHeroPress({ onResetItemPressed, setIsOrderModalVisible }: Ways) {
  const { navigate } = useNavigation();
  const { user } = useUser();
  const { displayActivateEmailAlert } = useAlert();
  const { trackEvent } = useEventTracker();
  const { menuScreen, productScreen } = useTabOrderNavigate();

  function wishForMenu({ goToMenuCategory, goToOnSpecificOrderMode }: HeroCard['extras']) {
    const { setGoToMenuCategory, setgoToOnSpecificOrderMode } = useFindRestaurantStore.getState();
    setGoToMenuCategory(goToMenuCategory ?? null);
    if (goToOnSpecificOrderMode) setgoToOnSpecificOrderMode(goToOnSpecificOrderMode);
  }

  function wishForProduct(posItemId: string) {
    const product = getProductByPosItemIdAdapter(store.getState(), posItemId);
    useFindRestaurantStore.getState().setGoToProduct(product && { posItemId });
  }

  return function onItemPressed(card: HeroCard) {
    const { isOffer, extras } = card;
    const leadsToMenu = Boolean(extras.goToMenuCategory || extras.goToMenu);
    const hasItems = hasBasketItems();
    if (isOffer && user?.checkEmail) return openOffers('offers');

    if (leadsToMenu) {
      wishForMenu(extras);
      if (hasItems) menuScreen();
    }
    // With an empty basket, the customer first chooses how to order. An offer asks to sign in or to
    // confirm the e-mail address, which that question would cover.
    if (!hasItems && !isOffer) setIsOrderModalVisible(true);

    if (isOffer && user) displayActivateEmailAlert();
    if (isOffer && !user) onResetItemPressed();

    if (extras.id) {
      wishForProduct(extras.id);
      if (hasItems) productScreen({ posItemId: extras.id });
    }
    // Last, since going to the menu closes whatever covers the tabs.
    if (isOffer && !user) {
      const onLoginComplete = () => openOffers('offers');
      navigate(ScreenNames.signUp, { goBack: false, onLoginComplete });
    }
    trackEvent(...eventOf(card));
  };
}
