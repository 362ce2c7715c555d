import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { restaurantNameTestId: 'OrderCTARestaurantName:Text' } as const;

/** The bar with the name of the active restaurant; `children` hang below it. */
export function OrderCTAHeader({ children }: PropsWithChildren) {
  const restaurant = useActiveRestaurantAdapter();
  const { findRestaurant } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();

  function onChangeAddress() {
    findRestaurant();
    trackEvent(events.change_address, { location: 'header' });
  }

  return (
    <View>
      <View style={styles.bar}>
        <Icon name="point" size={18} colorName="white" />
        {isChosen(restaurant) ? (
          <>
            <Text type="medium" color="white" style={styles.text}>
              {localizeString('newHomeScreen.localizedText')}
            </Text>
            <Pressable
              accessibilityRole="button"
              onPress={onChangeAddress}
              style={styles.touchArea}
              testID={testIds.restaurantNameTestId}
            >
              <View style={styles.underlined}>
                <Text type="mediumBold" color="white" numberOfLines={2}>
                  {restaurant.name}
                </Text>
              </View>
            </Pressable>
          </>
        ) : (
          <Text type="medium" color="white" style={styles.text}>
            {localizeString('newHomeScreen.notLocalizedText')}
          </Text>
        )}
      </View>
      <View>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.black,
  },
  text: { flexShrink: 1 },
  // The name takes all the room that the words before it leave, as it may be long.
  touchArea: { flex: 1, minWidth: 80, minHeight: 50, justifyContent: 'center' },
  underlined: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderBottomWidth: 1,
    borderColor: colors.secondary,
  },
});
