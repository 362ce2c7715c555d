import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type {
  BottomTabBarButtonProps,
  BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useUntilClosed } from '#/core/hooks/useUntilClosed';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { lazyScreen } from '#/navigation/lazyScreen';
import type { RouteParams } from '#/navigation/routeParams';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { HomeStack } from '#/navigation/stacks/HomeStack';
import { MoreStack } from '#/navigation/stacks/MoreStack';
import { OfferStack } from '#/navigation/stacks/OfferStack';
import { OrderStack } from '#/navigation/stacks/OrderStack';
import { RecentsStack } from '#/navigation/stacks/RecentsStack';
import type { TabName } from '#/navigation/tabs/resetTabs';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { useTabPress } from '#/navigation/tabs/useTabPress';
import type { TabOverlays } from '#/navigation/tabs/useTabPress';
import { useTabs } from '#/navigation/tabs/useTabs';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors } from '#/ui-kit/theme/theme';

const VexaDeliveryModal = lazyScreen(
  async () => (await import('#/ordering/delivery/VexaDeliveryModal')).VexaDeliveryModal,
  null,
);
const ModeSelectionDrawer = lazyScreen(
  async () => (await import('#/ordering/startOrder/ModeSelectionDrawer')).ModeSelectionDrawer,
  null,
);

const Tab = createBottomTabNavigator<RouteParams>();

type TabRow = {
  name: TabName;
  component: React.ComponentType<object>;
  labelKey: string;
  icon: IconName;
  testID: string;
};

const tabRows: TabRow[] = [
  {
    name: ScreenNames.tabHome,
    component: HomeStack.getComponent(),
    labelKey: 'appTabs.home',
    icon: 'homeIcon',
    testID: actions.tabs.home,
  },
  {
    name: ScreenNames.tabOffers,
    component: OfferStack.getComponent(),
    labelKey: 'appTabs.offers',
    icon: 'loyaltyRewards',
    testID: actions.tabs.offers,
  },
  {
    name: ScreenNames.tabOrder,
    component: OrderStack.getComponent(),
    labelKey: 'appTabs.order',
    icon: 'orderNow',
    testID: actions.tabs.menu,
  },
  {
    name: ScreenNames.tabRecents,
    component: RecentsStack.getComponent(),
    labelKey: 'appTabs.recents',
    icon: 'recents',
    testID: actions.tabs.orders,
  },
  {
    name: ScreenNames.tabMore,
    component: MoreStack.getComponent(),
    labelKey: 'appTabs.more',
    icon: 'more',
    testID: actions.tabs.more,
  },
];

/** The tab bar with the screens behind it. */
function AppTabBar(overlays: TabOverlays) {
  const hasOffersTab = useHasOffersTab();
  const { getTabIndicator } = useTabs();
  const pressTab = useTabPress(overlays);

  const rows = tabRows.filter(({ name }) => name !== ScreenNames.tabOffers || hasOffersTab);

  const tabOptions = ({ name, labelKey, icon, testID }: TabRow): BottomTabNavigationOptions => ({
    title: localizeString(labelKey),
    tabBarBadge: getTabIndicator(name) ?? undefined,
    tabBarIcon: ({ color }) => <Icon name={icon} size={28} color={String(color)} />,
    // Leaves out `href`: in a browser a press would load that page.
    tabBarButton: ({ href, onPress, style, ...props }: BottomTabBarButtonProps) => (
      <Pressable
        {...props}
        style={[style, styles.button]}
        testID={`Tabs:${testID}`}
        onPress={(event) => pressTab(name, () => onPress?.(event))}
      />
    ),
  });

  return (
    <Tab.Navigator
      initialRouteName={ScreenNames.tabHome}
      screenOptions={screenOptions}
      screenLayout={withDoubleTapShield}
    >
      {rows.map((row) => (
        <Tab.Screen
          key={row.name}
          name={row.name}
          component={row.component}
          options={tabOptions(row)}
        />
      ))}
    </Tab.Navigator>
  );
}

/** The tabs, and the modals that a press on a tab may open over them. */
export function AppTabs() {
  const { trackEvent, trackPreviousScreenView } = useEventTracker();
  const [isDeliveryModalShown, setDeliveryModalShown] = useState(false);
  const [isStartOrderShown, setStartOrderShown] = useState(false);
  const isStartOrderMounted = useUntilClosed(isStartOrderShown);

  function showVexaDeliveryModal() {
    trackPreviousScreenView();
    setDeliveryModalShown(true);
  }

  function closeStartOrder() {
    trackEvent(events.drawerSliderClosed, { actionName: events.buttonClick });
    setStartOrderShown(false);
  }

  return (
    <>
      {isDeliveryModalShown ? (
        <VexaDeliveryModal
          errorType="clearBasket"
          onCloseModal={() => setDeliveryModalShown(false)}
        />
      ) : null}
      {isStartOrderMounted ? (
        <ModeSelectionDrawer displayModal={isStartOrderShown} closeModal={closeStartOrder} />
      ) : null}
      <AppTabBar
        showVexaDeliveryModal={showVexaDeliveryModal}
        showStartOrderModal={() => setStartOrderShown(true)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The label needs the full width on a narrow phone.
  button: { paddingHorizontal: 0 },
  // So narrow that the longest label fits on the narrowest phones.
  label: { ...fontStyle('Roboto', 'medium'), fontSize: 10, letterSpacing: -0.25 },
  badge: {
    ...fontStyle('Roboto', 'normal'),
    fontSize: 12,
    color: '#fff',
    backgroundColor: colors.secondary,
    // Starts to the right of the icon, which a long badge would cover otherwise.
    start: '60%',
    end: undefined,
  },
});

const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  // In a window that is wider than high, the labels would be cut off beside the icons.
  tabBarLabelPosition: 'below-icon',
  tabBarActiveTintColor: colors.error,
  tabBarInactiveTintColor: colors.inactiveGray,
  tabBarLabelStyle: styles.label,
  // The bar has a fixed height, and the longest labels hardly fit at the normal size.
  tabBarAllowFontScaling: false,
  tabBarBadgeStyle: styles.badge,
  tabBarHideOnKeyboard: true,
};
