import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { BobbingBag } from '#/screens/home/order/BobbingBag';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  onStartOrder: () => void;
  /** A live order has to be collected first: the button leads to it. */
  shouldPreventAnotherOrder: boolean;
};

export const testIds = {
  restaurantNameTestId: 'OrderCtaSection:Text',
  orderCtaSectionButtonTestId: 'OrderCtaSection:MainButton',
} as const;

/** The large panel that starts an order, or leads to the one that is under way. */
export function OrderCtaSection({ onStartOrder, shouldPreventAnotherOrder }: Props) {
  return (
    <View style={styles.section}>
      {shouldPreventAnotherOrder ? (
        <PlatformImage
          alt=""
          source={images.notLongLeft}
          contentFit="contain"
          style={styles.live}
        />
      ) : (
        <>
          <Restaurant />
          <PlatformImage
            alt=""
            source={images.ourPlaceOrYours3x}
            contentFit="contain"
            style={styles.banner}
          />
        </>
      )}
      <Pressable
        accessibilityRole="button"
        onPress={onStartOrder}
        style={styles.pill}
        testID={shouldPreventAnotherOrder ? undefined : testIds.orderCtaSectionButtonTestId}
      >
        <Text
          type="large"
          fontWeight={700}
          color="white"
          style={shouldPreventAnotherOrder ? undefined : styles.orderNow}
        >
          {localizeString(
            shouldPreventAnotherOrder
              ? 'newHomeScreen.ctaButtonTextLive'
              : 'newHomeScreen.ctaButtonText',
          )}
        </Text>
      </Pressable>
      <BobbingBag />
    </View>
  );
}

/** Where the order will come from, and the way to change it. */
function Restaurant() {
  const restaurant = useActiveRestaurantAdapter();
  const { findRestaurant } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  if (!isChosen(restaurant)) {
    return (
      <Text type="medium" underline textAlign="center">
        {localizeString('newHomeScreen.notLocalizedText')}
      </Text>
    );
  }

  function onChangeAddress() {
    findRestaurant();
    trackEvent(events.change_address, { location: 'footer' });
  }

  return (
    <View style={styles.restaurant}>
      <View style={styles.from}>
        <Icon name="point" width={13} height={18} />
        <Text type="medium">{localizeString('newHomeScreen.localizedText')}</Text>
      </View>
      <Pressable
        accessibilityRole="button"
        hitSlop={12}
        onPress={onChangeAddress}
        style={styles.name}
        testID={testIds.restaurantNameTestId}
      >
        <Text type="largeBold" textAlign="center">
          {restaurant.name}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    alignItems: 'center',
    // The next section lies over the lower part of the bag.
    marginBottom: -70,
    paddingTop: 20,
    overflow: 'hidden',
    backgroundColor: colors.ivory,
  },
  live: { width: '100%', aspectRatio: 2.5, marginVertical: 20 },
  banner: { width: 233, height: 68, marginVertical: 20 },
  restaurant: { maxWidth: '90%', alignItems: 'center' },
  from: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  name: { borderBottomWidth: 1, borderBottomColor: colors.secondary },
  pill: {
    minWidth: 233,
    minHeight: 50,
    marginBottom: 20,
    paddingHorizontal: spacing.medium,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 66,
    backgroundColor: colors.primary,
  },
  orderNow: { textTransform: 'capitalize' },
});
