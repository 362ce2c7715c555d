import type { NavigationProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { TextPath } from '#/core/config/settingPaths';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { showWebView } from '#/navigation/actions/showWebView';
import type { RouteParams } from '#/navigation/routeParams';
import { readKnownDelivery } from '#/orders/tracking/deliveryTracking';
import { modeTypeToEventMapper } from '#/orderState/orderTypes';
import { serviceTypes } from '#/orderState/serviceTypes';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { Link } from '#/ui-kit/components/buttons/Link';
import { Badge } from '#/ui-kit/components/drawings/Badge';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

export type OrderStateBadgeProps = {
  highlightBadge?: boolean;
  badgeText: string;
  /** Whether the state has just changed before the eyes of the customer, and is read aloud. */
  isNews?: boolean;
  stateInfoSummaryText?: string;
  stateInfoDescriptionText?: string;
  /** The part of the description that can be pressed; by default all of it. */
  stateInfoLinkText?: string;
  /** The link needs all three: its page's title, configuration path and event. */
  linkTitleKey?: string;
  linkUriKey?: TextPath;
  trackEventAction?: string;
  navigation: Pick<NavigationProp<RouteParams>, 'navigate'>;
  // For reports only.
  orderStatus?: string;
  modeType?: string;
  serviceType?: string;
  webOrderNumber: string;
};

export const testIds = {
  view: 'OrderStateBadge:View',
  stateBadge: 'OrderStateBadge:StateBadge',
  infoSummary: 'OrderStateBadge:InfoSummary',
  infoSummaryText: 'OrderStateBadge:InfoSummaryText',
  infoSummaryLink: 'OrderStateBadge:InfoSummaryLink',
} as const;

/** What became of an order that went wrong, and where its money is. */
export function OrderStateBadge(props: OrderStateBadgeProps) {
  const { stateInfoSummaryText, stateInfoDescriptionText } = props;
  const { linkTitleKey, linkUriKey, trackEventAction } = props;
  const { trackEvent } = useEventTracker();
  const client = useVexaDeliveryGraphQLClient();
  useAnnouncement(props.isNews ? props.badgeText : undefined);

  function openArticle(titleKey: string, uriKey: TextPath, action: string) {
    showWebView(props.navigation, titleKey, uriKey);
    trackEvent(action, {
      order_status: props.orderStatus,
      order_method: modeTypeToEventMapper.get(props.modeType),
      service_type: serviceTypes.get(props.serviceType)?.event,
      transaction_id: props.webOrderNumber,
      // The delivery's card has loaded it by now; other orders have none.
      vexad_order_id: readKnownDelivery(client, props.webOrderNumber)?.vexaDeliveryId ?? undefined,
    });
  }

  return (
    <View role={props.isNews ? 'alert' : undefined} style={styles.state} testID={testIds.view}>
      <Badge text={props.badgeText} highlight={props.highlightBadge} testID={testIds.stateBadge} />
      {stateInfoSummaryText ? (
        <View style={styles.summary} testID={testIds.infoSummary}>
          <Icon name="information" colorName="black" size={16} />
          <Text type="mediumBold" style={styles.shrinking} testID={testIds.infoSummaryText}>
            {stateInfoSummaryText}
          </Text>
        </View>
      ) : null}
      {stateInfoDescriptionText && linkTitleKey && linkUriKey && trackEventAction ? (
        <Link
          type="small"
          translation={stateInfoDescriptionText}
          linkText={props.stateInfoLinkText ?? stateInfoDescriptionText}
          onPress={() => openArticle(linkTitleKey, linkUriKey, trackEventAction)}
          testID={testIds.infoSummaryLink}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 4 },
  summary: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
});
