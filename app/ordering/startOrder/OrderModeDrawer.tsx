import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { useFreeDeliveryMinimum } from '#/discounts/useFreeDeliveryMinimum';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';
import { OrderNowButton } from '#/ordering/startOrder/OrderNowButton';
import { useModeSelection } from '#/ordering/startOrder/useModeSelection';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { closeModal: () => void };

export const testIds = {
  deliveryBtnTestId: 'OrderModeDrawer:orderForDelivery',
  collectionBtnTestId: 'OrderModeDrawer:orderForPickUp',
  changeRestaurant: 'StartAnOrder:ChangeRestaurant',
} as const;

/** Whether the chosen restaurant is open for collection now. */
function useCollectHours() {
  const { restaurant, getRestaurantHoursInfo } = useRestaurantsAdapter();
  const { openingtimes } = getRestaurantHoursInfo(restaurant, useNow(30_000));
  const hours =
    openingtimes.find(({ openingType }) => openingType === 'Collect') ?? openingtimes.at(0);
  return { restaurant, isOpen: hours?.isOpen ?? false, openTime: hours?.openTime };
}

/** Delivery and collection side by side, and another restaurant while the chosen one is closed. */
export function OrderModeDrawer({ closeModal }: Props) {
  const config = useConfig();
  const { isMobileOrderingAvailable } = config;
  const minimum = useFreeDeliveryMinimum();
  const { trackEvent } = useEventTracker();
  const { findRestaurant } = useTabOrderNavigate();
  const { restaurant, isOpen, openTime } = useCollectHours();
  const { isAsking, handleModeSelection, clearOrder, keepOrder } = useModeSelection(closeModal);
  const isClosed = restaurant !== undefined && !isOpen;

  const trackOpening = useEffectEvent(() =>
    trackEvent(events.drawer_slider_open, {
      collect_restaurant_available: isOpen,
      collect_available: isMobileOrderingAvailable,
      delivery_available: true,
      quote_obtained: false,
    }),
  );
  useEffect(() => trackOpening(), [isMobileOrderingAvailable, isOpen]);

  function changeRestaurant() {
    closeModal();
    findRestaurant({});
  }

  return (
    <>
      <DeliveryChangeModal
        isVisible={isAsking}
        errorType="clearBasket"
        onSubmit={clearOrder}
        onCancel={keepOrder}
      />
      <PlatformImage
        alt=""
        source={images.ourPlaceOrYours3x}
        contentFit="contain"
        style={styles.header}
      />
      <View style={styles.row}>
        <OrderNowButton
          modeTypeImage={images.deliveryBag3x}
          modeTypeText={localizeString('homeScreen.orderForDelivery')}
          additionalMessagingText={
            config.enableDeliverySelectAdditionalMessaging && minimum
              ? localizeString('homeScreen.orderForDeliveryAdditionalMessaging', { minimum })
              : undefined
          }
          onPress={() => handleModeSelection(MODE_TYPE.DELIVERY)}
          testID={testIds.deliveryBtnTestId}
        />
        <OrderNowButton
          modeHeader={
            isClosed ? (
              <View style={styles.closed}>
                <Text type="mediumBold" textAlign="center" numberOfLines={1}>
                  {restaurant.name}
                </Text>
                <Text type="medium" textAlign="center">
                  {openTime
                    ? `${localizeString('findRestaurant.openAt')} ${openTime}`
                    : localizeString('basket.closed')}
                </Text>
              </View>
            ) : null
          }
          modeTypeImage={images.pickUp3x}
          modeTypeText={localizeString('homeScreen.orderForPickUp')}
          additionalMessagingText={
            config.enableCollectSelectAdditionalMessaging
              ? localizeString('homeScreen.orderForCollectAdditionalMessaging')
              : undefined
          }
          onPress={() => handleModeSelection(MODE_TYPE.COLLECT)}
          testID={testIds.collectionBtnTestId}
        />
      </View>
      {isClosed ? (
        <View style={styles.row}>
          <View style={styles.half} />
          <View style={styles.half}>
            <Button
              type="secondary"
              size="small"
              text={localizeString('changeRestaurant.changeButton')}
              accessibilityLabel={localizeString('CategorisedMenu.changeRestaurant')}
              onPress={changeRestaurant}
              testID={testIds.changeRestaurant}
            />
          </View>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  header: { height: 68, alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: spacing.xSmall },
  half: { flex: 1 },
  closed: { alignSelf: 'stretch', paddingHorizontal: 4 },
});
