import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { LiveOrderHeader } from '#/ui-kit/orders/liveOrder/LiveOrderHeader';
import { LiveOrderRestaurant } from '#/ui-kit/orders/liveOrder/LiveOrderRestaurant';
import { OrderHelpFooter } from '#/ui-kit/orders/OrderHelpFooter';
import { spacing } from '#/ui-kit/theme/theme';

type Props = Pick<
  LiveOrderCheckinCardProps,
  | 'restaurantName'
  | 'restaurantAddress'
  | 'restaurantDistance'
  | 'restaurantDistanceLabel'
  | 'orderSummary'
  | 'footerDescription'
  | 'footerLinkText'
  | 'footerLinkContactUsText'
  | 'showFooterContactLink'
  | 'onFooterLinkClick'
  | 'onFooterContactUsCtaPress'
>;

/** An order that can't be checked in any more, since something in it is no longer sold. */
export function CheckinNotAvailable(props: Props) {
  const { restaurantName, restaurantAddress, footerDescription, footerLinkText } = props;
  return (
    <View>
      <LiveOrderHeader title={localizeString('recents.checkInErrorTitle')} />
      <LiveOrderContainer>
        <View style={styles.sections}>
          <Text type="title" accessibilityRole="header" color="oxbowBlack">
            {localizeString('recents.checkInErrorDesc')}
          </Text>
          <Divider />
          <View style={styles.reason}>
            <Icon name="newErrorOutline" size={24} colorName="error" />
            <Text type="medium" style={styles.shrinking}>
              {localizeString('recents.checkInErrorMessage')}
            </Text>
          </View>
          {restaurantName && restaurantAddress ? (
            <LiveOrderRestaurant
              name={restaurantName}
              address={restaurantAddress}
              distanceLabel={props.restaurantDistanceLabel}
              distance={props.restaurantDistance}
            />
          ) : null}
          <Divider />
          {props.orderSummary}
          <Divider />
          {footerDescription && footerLinkText ? (
            <OrderHelpFooter
              footerHelpDescription={footerDescription}
              footerLinkFaqText={footerLinkText}
              footerLinkContactUsText={props.footerLinkContactUsText}
              showFooterContactLink={props.showFooterContactLink}
              onFooterFaqCtaPress={props.onFooterLinkClick}
              onFooterContactUsCtaPress={props.onFooterContactUsCtaPress}
            />
          ) : null}
        </View>
      </LiveOrderContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: spacing.medium },
  reason: { flexDirection: 'row', gap: spacing.small },
  shrinking: { flexShrink: 1 },
});
