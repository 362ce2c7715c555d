import { useScrollToTop } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { localizeString } from '#/core/texts/localizeString';
import { isBeingPlaced } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { LiveOrderDisplay } from '#/screens/recents/liveOrder/LiveOrderDisplay';
import { OrderBeingPlaced } from '#/screens/recents/liveOrder/OrderBeingPlaced';
import { LocationBanner } from '#/screens/recents/LocationBanner';
import { NoLiveOrders } from '#/screens/recents/NoLiveOrders';
import { PastOrder } from '#/screens/recents/PastOrder';
import { useRefresh } from '#/screens/recents/useRefresh';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';
import { RefreshControl } from '#/ui-kit/components/RefreshControl';
import { Text } from '#/ui-kit/components/texts/Text';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useAnimatedScroll } from '#/ui-kit/useAnimatedScroll';

export const testIds = {
  list: 'RecentOrders:List',
  liveOrder: 'RecentOrder:LiveOrderWrapper',
} as const;

/** A member's live orders, and those of the past under them. */
export function MemberOrders() {
  const { activeOrders, pastOrders } = useRecentOrders();
  const { isPulled, outcome, pull } = useRefresh();
  const { scrollViewRef, scrollToPosition, onScrollEndDrag } = useAnimatedScroll();
  useScrollToTop(scrollViewRef);
  const content = useRef<View>(null!);
  const positions = useRef(new Map<string, number>());

  // The table's number comes to the top, as the button under it must stay above the keyboard, too.
  const isKeyboardOpen = useIsKeyboardOpen();
  const showField = useEffectEvent(() => {
    const labelHeight = 32;
    // Says nothing of a field on another screen.
    TextInput.State.currentlyFocusedInput()?.measureLayout(content.current, (_x, y) =>
      scrollToPosition(y - labelHeight),
    );
  });
  useEffect(() => {
    if (isKeyboardOpen) showField();
  }, [isKeyboardOpen]);

  const isUnknown = activeOrders.length + pastOrders.length === 0 && outcome !== 'read';

  function showCheckedIn(webOrderNumber: string) {
    const position = positions.current.get(webOrderNumber);
    if (position !== undefined) scrollToPosition(position);
  }

  return (
    <KeyboardAvoidingViewComponent style={styles.screen}>
      <LocationBanner />
      <ScrollView
        ref={scrollViewRef}
        innerViewRef={content}
        refreshControl={
          <RefreshControl
            refreshing={isPulled || (isUnknown && outcome === undefined)}
            onRefresh={() => void pull()}
          />
        }
        onScroll={onScrollEndDrag}
        onScrollEndDrag={onScrollEndDrag}
        scrollEventThrottle={100}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        testID={testIds.list}
      >
        {outcome === 'failed' ? (
          <View style={styles.notice}>
            <ToastMessage
              type="warning"
              text={localizeString(isUnknown ? 'global.errorNoResponse' : 'recents.oldList')}
              linkText={localizeString('recents.oldListLink')}
              onLinkPress={() => void pull()}
            />
          </View>
        ) : null}
        {activeOrders.length === 0 && !isUnknown ? <NoLiveOrders /> : null}
        {/* Direct children of the list, as their positions count from its top. */}
        {activeOrders.map((entry) => {
          const { webordernumber, order } = entry;
          return (
            <View
              key={webordernumber}
              onLayout={({ nativeEvent }) =>
                positions.current.set(webordernumber, nativeEvent.layout.y)
              }
              testID={testIds.liveOrder}
            >
              {isBeingPlaced(entry) ? (
                <OrderBeingPlaced order={order} isPaid={entry.doubt !== 'payment'} />
              ) : (
                <LiveOrderDisplay
                  webOrderNumber={webordernumber}
                  onCheckedIn={() => showCheckedIn(webordernumber)}
                />
              )}
            </View>
          );
        })}
        {isUnknown ? null : (
          <>
            <Divider />
            <Text type="title" accessibilityRole="header" style={styles.title}>
              {localizeString('recents.previousOrders')}
            </Text>
          </>
        )}
        <View style={styles.past}>
          {pastOrders.map(({ webordernumber, order, hasJustEnded }) => (
            <PastOrder key={webordernumber} order={order} isNews={hasJustEnded} />
          ))}
        </View>
      </ScrollView>
    </KeyboardAvoidingViewComponent>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  content: { padding: spacing.medium },
  notice: { marginBottom: spacing.medium },
  title: { marginVertical: spacing.medium },
  past: { gap: spacing.medium },
});
