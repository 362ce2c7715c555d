import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import { DeliveredByLogo } from '#/ordering/delivery/DeliveredByLogo';
import { DeliveryLine } from '#/ordering/delivery/DeliveryLine';
import { DeliveryQuotes } from '#/ordering/delivery/DeliveryQuotes';
import type { DeliveryQuotesProps } from '#/ordering/delivery/DeliveryQuotes';
import { DeliveryRestaurantStatus } from '#/ordering/delivery/DeliveryRestaurantStatus';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import { spacing } from '#/ui-kit/theme/theme';

type Props = DeliveryQuotesProps & {
  deliveryAddress?: string;
  onDeliveryAddressChange?: () => void;
  /** The restaurant delivers now. */
  restaurantStatus?: boolean;
  onRestaurantClose?: () => void;
  /** Leaves out the address, the estimate and the notices. */
  disableAddress?: boolean;
  checkoutSection?: ReactNode;
  deliveryPartner?: string | null;
  showDeliveryPartnerLogo?: boolean;
};

export const changeAdressBtnTestId = 'DeliveryEstimationCard:changeButton';

/** An estimate that is only late isn't worth a report. */
const DRIVER_REPORT_DELAY = 500;

const { restaurantClosed, driverUnavailable } = actions.searchAndResultVexaDeliveryActions;

/** Where a delivery goes and when it comes, or what stands in its way. */
export function DeliveryEstimationCard({
  deliveryAddress,
  onDeliveryAddressChange,
  restaurantStatus = false,
  onRestaurantClose,
  disableDeliveryTime = false,
  disableAddress = false,
  checkoutSection,
  deliveryPartner,
  showDeliveryPartnerLogo = false,
  ...quotes
}: Props) {
  const { trackEvent } = useEventTracker();
  const hours = useServiceTypeHours(SERVICE_TYPE.DELIVERY);
  const [{ openTime, closeTime }] = useState(hours);

  const reportClosed = useEffectEvent(() =>
    trackEvent(events.deliveryRestaurantClosed, {
      actionName: restaurantClosed,
      openTime,
      closeTime,
    }),
  );
  useEffect(() => {
    if (!restaurantStatus) reportClosed();
  }, [restaurantStatus]);

  const reportNoDriver = useEffectEvent(() =>
    trackEvent(events.driverUnavailable, { actionName: driverUnavailable }),
  );
  useEffect(() => {
    if (!disableDeliveryTime) return undefined;
    const timer = setTimeout(() => reportNoDriver(), DRIVER_REPORT_DELAY);
    return () => clearTimeout(timer);
  }, [disableDeliveryTime]);

  return (
    <View>
      {disableAddress ? null : (
        <View style={styles.lines}>
          {deliveryAddress ? (
            <DeliveryLine
              icon="artworkOne"
              label={localizeString('deliveryAddress.deliveryTo')}
              onChange={onDeliveryAddressChange}
              changeLabel={localizeString('CategorisedMenu.changeAddress')}
              changeTestID={changeAdressBtnTestId}
            >
              {deliveryAddress}
            </DeliveryLine>
          ) : null}
          {restaurantStatus ? (
            <DeliveryQuotes {...quotes} disableDeliveryTime={disableDeliveryTime} />
          ) : (
            <DeliveryRestaurantStatus onRestaurantClose={onRestaurantClose} />
          )}
        </View>
      )}
      {checkoutSection}
      {showDeliveryPartnerLogo ? <DeliveredByLogo deliveryPartner={deliveryPartner} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: spacing.xSmall } });
