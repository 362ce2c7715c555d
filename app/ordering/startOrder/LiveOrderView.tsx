import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = { onClose?: () => void };

export const ViewOrdersButtonTestId = 'LiveOrderView:ViewOrdersButton';

/** Tells that no other order can begin while one is live, and leads to that. */
export function LiveOrderView({ onClose }: Props) {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { activeOrders, refreshRecentOrders } = useRecentOrders();
  const maxHeight = useMaxPictureHeight();

  // The restaurant may have handed it over since.
  useEffect(() => void refreshRecentOrders(), [refreshRecentOrders]);

  function onViewYourLiveOrderPress() {
    const modeType = activeOrders[0]?.order.modeType;
    trackEvent(events.buttonClick, {
      serviceType: modeType,
      origin: modeType,
      actionName: actions.home.viewStatus,
    });
    navigate(ScreenNames.tabRecents);
    onClose?.();
  }

  return (
    <>
      <PlatformImage
        alt=""
        source={images.chickenFix3x}
        contentFit="contain"
        style={styles.header}
      />
      <PlatformImage
        alt=""
        source={images.takeAwayDeliveryBag3x}
        contentFit="contain"
        style={[styles.picture, { maxHeight }]}
      />
      <Text type="large" textAlign="center">
        {localizeString('homeScreen.liveOrderInTheWay')}
      </Text>
      <Button
        type="secondary"
        text={localizeString('homeScreen.deliveryPlacedButton')}
        onPress={onViewYourLiveOrderPress}
        containerStyle={styles.button}
        testID={ViewOrdersButtonTestId}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { width: '38%', aspectRatio: 3 },
  picture: { width: '100%', height: 197 },
  button: {
    minWidth: '38%',
    alignSelf: 'center',
    paddingLeft: spacing.large,
    paddingRight: spacing.large,
  },
});
