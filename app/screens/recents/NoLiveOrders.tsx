import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { actions } from '#/core/analytics/vocabularies';
import { useUntilClosed } from '#/core/hooks/useUntilClosed';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { ModeSelectionDrawer } from '#/ordering/startOrder/ModeSelectionDrawer';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

export const testIds = {
  startOrder: 'RecentOrder:startOrder',
  liveOrderText: 'RecentsOrdersScreen:LiveOrderText',
} as const;

/** Leads a member without a live order to a new one. */
export function NoLiveOrders() {
  const { basketHasItems } = useBasket();
  const { restaurant } = useRestaurantsAdapter();
  const { findRestaurant, menuScreen } = useTabOrderNavigate();
  const whenOnline = useWhenOnline();
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  const isDrawerMounted = useUntilClosed(isDrawerOpen);

  function startOrder() {
    if (!restaurant) return findRestaurant();
    if (basketHasItems) return menuScreen();
    setIsDrawerOpen(true);
  }

  return (
    <View style={styles.section}>
      <Text type="title" testID={testIds.liveOrderText}>
        {localizeString('recents.noLiveOrders')}
      </Text>
      <TrackedButton
        name={actions.recents.startNewOrder}
        useLegacyTracking
        type="secondary"
        size="small"
        text={localizeString('recents.startOrder')}
        onPress={() => whenOnline(startOrder)}
        testID={testIds.startOrder}
      />
      {isDrawerMounted ? (
        <ModeSelectionDrawer
          displayModal={isDrawerOpen}
          closeModal={() => setIsDrawerOpen(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'flex-start', gap: spacing.medium, marginBottom: spacing.large },
});
