import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useUntilClosed } from '#/core/hooks/useUntilClosed';
import { useUser } from '#/core/member/UserProvider';
import { platformName } from '#/core/platform/app/platformName';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import { lazyScreen } from '#/navigation/lazyScreen';
import type { ScreenProps } from '#/navigation/routeParams';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { blocksNextOrder, isBeingPlaced } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { Greetings } from '#/screens/home/greeting/Greetings';
import { hasBasketItems } from '#/screens/home/hasBasketItems';
import { OrderCTAHeader } from '#/screens/home/header/OrderCTAHeader';
import { YourPlaceOrOursHeader } from '#/screens/home/header/YourPlaceOrOursHeader';
import { HeroPromotions } from '#/screens/home/hero/HeroPromotions';
import { HomeStatusBar } from '#/screens/home/HomeStatusBar';
import { OrderCtaSection } from '#/screens/home/order/OrderCtaSection';
import { ReOrderSection } from '#/screens/home/order/ReOrderSection';
import { resetItemPressed } from '#/screens/home/resetItemPressed';
import { useHomeLinks } from '#/screens/home/useHomeLinks';
import { getBoundingRect } from '#/ui-kit/getBoundingRect';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = {
  ScrollViewTestID: 'HomeScreenV2:ScrollView',
  ModeSelectionDrawerTestId: 'HomeScreenV2:ModeSelectionDrawer',
} as const;

/** The room left above the offers when the screen scrolls to them. */
const ROOM_ABOVE_OFFERS = 100;

// Loaded later: a start needs neither these pieces nor the libraries for their animations.
const HomeLiveOrderHeader = lazyScreen(
  async () => (await import('#/screens/home/header/HomeLiveOrderHeader')).HomeLiveOrderHeader,
  <View style={{ height: 50 }} />,
);
const HomeScreenOffers = lazyScreen(
  async () => (await import('#/screens/home/sliders/HomeScreenOffers')).HomeScreenOffers,
  <View style={{ height: 450 }} />,
);
const HomeScreenRewards = lazyScreen(
  async () => (await import('#/screens/home/sliders/HomeScreenRewards')).HomeScreenRewards,
  <View style={{ height: 450 }} />,
);
const MenuCategories = lazyScreen(
  async () => (await import('#/screens/home/sliders/MenuCategories')).MenuCategories,
  <View style={{ height: 350 }} />,
);
const ModeSelectionDrawer = lazyScreen(
  async () => (await import('#/ordering/startOrder/ModeSelectionDrawer')).ModeSelectionDrawer,
  null,
);

/** Follows the scroll view without drawing the screen anew at each step. */
function createScrollOffset() {
  const scrollY = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
    useNativeDriver: platformName !== 'web',
  });
  return { scrollY, onScroll };
}

/** The first screen: who is there, where they order from, and the ways into an order. */
export function HomeScreenV2({ route }: ScreenProps<ScreenNames.home>) {
  const { allowMultipleOrders, ...config } = useConfig();
  const hasOffersTab = useHasOffersTab();
  const { trackEvent } = useEventTracker();
  const { user } = useUser();
  const { navigate } = useNavigation();
  const { menuScreen } = useTabOrderNavigate();
  const { activeOrders } = useRecentOrders();
  const { recentOrdersHaveExpiredDVItems } = useDisruptiveItems();
  const [{ scrollY, onScroll }] = useState(createScrollOffset);
  const scrollView = useRef<ScrollView>(null);
  const greeting = useRef<View>(null);
  const offers = useRef<View>(null);
  const [offersFromTop, setOffersFromTop] = useState(0);
  const [isDrawerShown, setIsOrderModalVisible] = useState(false);
  const isDrawerMounted = useUntilClosed(isDrawerShown);
  useHomeLinks(route.params);

  // `recentOrdersHaveExpiredDVItems` is also true when there are no orders.
  const hasLiveOrder = !recentOrdersHaveExpiredDVItems(activeOrders);
  const shouldPreventAnotherOrder =
    !allowMultipleOrders && !recentOrdersHaveExpiredDVItems(activeOrders.filter(blocksNextOrder));

  function openMenuOrDrawer() {
    if (hasBasketItems()) menuScreen();
    else setIsOrderModalVisible(true);
  }

  function startOrder(location: 'greeting' | 'header' | 'main') {
    trackEvent(events.order_now_click, { location });
    resetItemPressed();
    if (!shouldPreventAnotherOrder) return openMenuOrDrawer();
    trackEvent(events.live_order_click);
    navigate(ScreenNames.tabRecents);
  }

  function onMenuItemPressed(categoryId?: number, categoryOrder?: number, name?: string) {
    useFindRestaurantStore.getState().setGoToProduct(null);
    if (categoryId && categoryOrder && name) {
      const actionName = actions.newHomeScreenActions.menuCategoryClick;
      trackEvent(events.menu_category_click, {
        category_id: categoryId,
        category_order: categoryOrder,
      });
      trackEvent(events.buttonClick, { actionName, categoryId, categoryOrder, name });
    }
    openMenuOrDrawer();
  }

  function closeDrawer() {
    trackEvent(events.drawSliderClosed, {
      actionName: actions.newHomeScreenActions.drawerCloseButton,
    });
    setIsOrderModalVisible(false);
  }

  function signUp() {
    trackEvent(events.sign_up_now);
    resetItemPressed();
    navigate(ScreenNames.signUp, { goBack: true });
  }

  function goToOffersOnHomeScreen() {
    trackEvent(events.home_latest_offer_click);
    resetItemPressed();
    scrollView.current?.scrollTo({ y: offersFromTop, animated: true });
  }

  function openLiveOrder() {
    resetItemPressed();
    navigate(ScreenNames.tabRecents);
  }

  // When something above the offers grows, a browser reports only the new length of the page.
  function keepOffersPosition() {
    if (!greeting.current || !offers.current) return;
    const { top, height } = getBoundingRect(offers.current);
    const fromTop = top - getBoundingRect(greeting.current).top;
    setOffersFromTop(height > 0 ? fromTop - ROOM_ABOVE_OFFERS : 0);
  }

  return (
    <View style={styles.screen}>
      <HomeStatusBar />
      <View style={styles.lowerHalf} />
      <Animated.ScrollView
        ref={scrollView}
        stickyHeaderIndices={stickyHeader}
        onScroll={onScroll}
        onContentSizeChange={keepOffersPosition}
        scrollEventThrottle={10}
        contentContainerStyle={styles.end}
        testID={testIds.ScrollViewTestID}
      >
        <View ref={greeting} style={styles.greeting}>
          <Greetings
            user={user}
            onOffersPress={hasOffersTab ? goToOffersOnHomeScreen : undefined}
            onSignUpPress={signUp}
            enableGreetingStartOrder={config.enableGreetingStartOrder}
            greetingStartOrderPosition={config.greetingStartOrderPosition}
            onStartOrderPress={() => startOrder('greeting')}
          />
        </View>
        <View>
          <OrderCTAHeader>
            <YourPlaceOrOursHeader
              scrollY={scrollY}
              startFromY={offersFromTop}
              isHidden={hasLiveOrder}
              onStartOrder={() => startOrder('header')}
            />
          </OrderCTAHeader>
          {hasLiveOrder ? (
            <HomeLiveOrderHeader
              title={localizeString(
                activeOrders.every(isBeingPlaced)
                  ? 'liveOrder.orderIsBeingPlacedHeader'
                  : 'liveOrder.orderIsLiveHeader',
              )}
              onLiveOrderPress={openLiveOrder}
            />
          ) : null}
        </View>
        <HeroPromotions
          onResetItemPressed={resetItemPressed}
          setIsOrderModalVisible={setIsOrderModalVisible}
        />
        {config.enableOrderNowCTA ? (
          <OrderCtaSection
            onStartOrder={() => startOrder('main')}
            shouldPreventAnotherOrder={shouldPreventAnotherOrder}
          />
        ) : null}
        <ReOrderSection />
        <View ref={offers}>
          {hasOffersTab ? (
            <HomeScreenOffers
              onLoggedOutOfferPressed={signUp}
              onResetItemPressed={resetItemPressed}
            />
          ) : null}
        </View>
        {user ? (
          <View style={styles.apart}>
            <HomeScreenRewards onResetItemPressed={resetItemPressed} />
          </View>
        ) : null}
        <View style={[styles.apart, styles.end]}>
          <MenuCategories onItemPressed={onMenuItemPressed} />
        </View>
      </Animated.ScrollView>
      {isDrawerMounted ? (
        <ModeSelectionDrawer
          displayModal={isDrawerShown}
          closeModal={closeDrawer}
          testID={testIds.ModeSelectionDrawerTestId}
        />
      ) : null}
    </View>
  );
}

const stickyHeader = [1];

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.primary },
  // In a low window, it reaches into the lower half.
  greeting: { backgroundColor: colors.primary },
  apart: { paddingTop: 25, backgroundColor: colors.ivory },
  // Few sections may not fill the screen.
  end: { flexGrow: 1 },
  // Seen where the customer pulls the sections beyond their end.
  lowerHalf: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '50%',
    backgroundColor: colors.ivory,
  },
});
