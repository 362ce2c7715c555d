import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { LiveOrderHeader } from '#/ui-kit/orders/liveOrder/LiveOrderHeader';
import { LiveOrderNumberDetails } from '#/ui-kit/orders/liveOrder/LiveOrderNumberDetails';
import { LiveOrderRestaurant } from '#/ui-kit/orders/liveOrder/LiveOrderRestaurant';
import { OrderHelpFooter } from '#/ui-kit/orders/OrderHelpFooter';
import {
  ServiceTypeBasketCard,
  type ServiceTypeBasketCardProps,
} from '#/ui-kit/restaurants/ServiceTypeBasketCard';
import { spacing } from '#/ui-kit/theme/theme';

export type LiveOrderCheckinCardProps = {
  headerTitle?: string;
  checkedIn?: boolean;
  isUserInCheckInRadius?: boolean;

  pickUpSectionTitle?: string;
  restaurantName?: string | null;
  restaurantAddress?: string | null;
  directionsLabel?: string;
  onDirectionsPress?: () => void;
  restaurantDistanceLabel?: string;
  restaurantDistance?: string | null;

  serviceTypeLabel?: string;
  serviceTypeIcon?: ServiceTypeBasketCardProps['icon'];
  timeMessage?: string;
  timespan?: string;
  timeWarning?: string;
  changeLabel?: string;
  onChange?: () => void;
  disableChange?: boolean;

  orderSectionTitle?: string;
  orderSectionSubtitle?: string;
  orderSummary?: ReactNode;

  /** As shown to the customer, with its "#". */
  orderNumber?: string | null;
  hideOrderNumberElement?: boolean;
  tableNumber?: string | number | null;
  tableNumberLabel?: string;
  tableNumberLabelDescription?: string;
  checkedInOrderHeading?: string;
  checkedInOrderDescription?: string;

  footerDescription?: string;
  footerLinkText?: string;
  footerLinkContactUsText?: string;
  onFooterLinkClick?: () => void;
  onFooterContactUsCtaPress?: () => void;
  showFooterContactLink?: boolean;

  // For the card that asks the customer to check in, which each service type draws differently.
  title?: string;
  description?: string;
  checkInLabel?: string;
  onCheckIn?: (place?: { tableNumber: string }) => void | Promise<void>;
  checkInEnabled?: boolean;
  working?: boolean;
};

type Props = LiveOrderCheckinCardProps & {
  /** The card that asks the customer to check in. */
  checkInCard: ReactNode;
};

/** A live order to collect, with the next step on top: the way, the check-in or the number. */
export function LiveOrderCheckinCard(props: Props) {
  const { checkedIn, isUserInCheckInRadius, restaurantName, orderNumber } = props;

  // Keys keep the sections' state when they change places, such as a half-typed table number.
  const checkIn = (
    <Fragment key="checkIn">
      {checkedIn ? null : props.checkInCard}
      {orderNumber && !props.hideOrderNumberElement ? (
        <LiveOrderNumberDetails {...props} orderNumber={orderNumber} />
      ) : null}
    </Fragment>
  );
  const pickUp = (
    <Fragment key="pickUp">
      {props.pickUpSectionTitle ? (
        <Text type="firaBold20" accessibilityRole="header" color="oxbowBlack">
          {props.pickUpSectionTitle}
        </Text>
      ) : null}
      {restaurantName ? (
        <LiveOrderRestaurant
          name={restaurantName}
          address={props.restaurantAddress}
          directionsLabel={props.directionsLabel}
          onDirectionsPress={checkedIn ? undefined : props.onDirectionsPress}
          distanceLabel={props.restaurantDistanceLabel}
          distance={props.restaurantDistance}
        />
      ) : null}
      <ServiceTypeBasketCard
        serviceName={props.serviceTypeLabel}
        icon={props.serviceTypeIcon}
        timeMessage={props.timeMessage}
        timespan={props.timespan}
        timeWarning={props.timeWarning}
        changeLabel={props.changeLabel}
        onChange={props.onChange}
        disableChange={props.disableChange || checkedIn}
      />
    </Fragment>
  );
  const order = (
    <Fragment key="order">
      <View>
        <Text type="firaBold20" accessibilityRole="header" color="oxbowBlack">
          {props.orderSectionTitle}
        </Text>
        {props.orderSectionSubtitle ? (
          <Text type="large" color="oxbowBlack">
            {props.orderSectionSubtitle}
          </Text>
        ) : null}
      </View>
      {props.orderSummary}
    </Fragment>
  );

  function arrange() {
    if (checkedIn) return [checkIn, <Divider key={1} />, order, <Divider key={2} />, pickUp];
    if (isUserInCheckInRadius) return [checkIn, pickUp, <Divider key={1} />, order];
    return [pickUp, checkIn, order];
  }

  return (
    <View>
      <LiveOrderHeader title={props.headerTitle} checkedIn={checkedIn} />
      <LiveOrderContainer>
        <View style={styles.sections}>
          {arrange()}
          <Divider />
          <OrderHelpFooter
            footerHelpDescription={props.footerDescription}
            footerLinkFaqText={props.footerLinkText}
            footerLinkContactUsText={props.footerLinkContactUsText}
            showFooterContactLink={props.showFooterContactLink}
            onFooterFaqCtaPress={props.onFooterLinkClick}
            onFooterContactUsCtaPress={props.onFooterContactUsCtaPress}
          />
        </View>
      </LiveOrderContainer>
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: spacing.medium } });
