import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import {
  refreshPreciseLocation,
  usePreciseLocationPermission,
} from '#/core/device/location/usePreciseLocationPermission';
import { logError } from '#/core/logging/logger';
import { openAppSettings } from '#/core/platform/otherApps/appSettings';
import { localizeString } from '#/core/texts/localizeString';
import { showWebView } from '#/navigation/actions/showWebView';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';

export const testIds = {
  banner: 'RecentOrder:LocationDisableWarningBanner',
  settingsOpener: 'RecentOrder:LocationSettingOpener',
} as const;

/** Asks for the exact location while an order waits to be collected. */
export function LocationBanner() {
  const { liveOrderRestaurantDistance } = useConfig();
  const navigation = useNavigation();
  const { trackButtonClick } = useEventTracker();
  const { activeOrders } = useRecentOrders();
  const { status, requestPermission } = usePreciseLocationPermission();

  const hasOrderToCollect = activeOrders.some(
    ({ order }) => !orderStatusPredicates.isDeliveryModeType(order.modeType),
  );
  const isNeeded = liveOrderRestaurantDistance.isEnabled && hasOrderToCollect;
  if (!isNeeded || status !== 'not-granted') return null;

  async function allow() {
    if ((await requestPermission()) === 'blocked') {
      await openAppSettings();
      // A browser asks in place, so no return to the app reads the new permission.
      await refreshPreciseLocation();
    }
    trackButtonClick(actions.recents.locationPermissionToast);
  }

  return (
    <ScrollView style={styles.room}>
      <ToastMessage
        type="warning"
        textType="medium"
        text={`${localizeString('recents.locationWarningText')} `}
        linkText={localizeString('recents.locationWarningLink')}
        onLinkPress={() => showWebView(navigation, 'helpScreen.privacy', 'links.privacyPolicy')}
        ctaIcon="arrowRight"
        ctaIconColor="black"
        onCtaIconPress={() => void allow().catch(logError)}
        testID={testIds.banner}
        pressableTestID={testIds.settingsOpener}
      />
    </ScrollView>
  );
}

// In large text it would leave no room for the orders.
const styles = StyleSheet.create({ room: { flexGrow: 0, flexShrink: 0, maxHeight: '40%' } });
