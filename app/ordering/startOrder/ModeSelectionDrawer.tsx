import { ScrollView, StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import { LiveOrderView } from '#/ordering/startOrder/LiveOrderView';
import { OrderModeDrawer } from '#/ordering/startOrder/OrderModeDrawer';
import { blocksNextOrder } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  displayModal: boolean;
  closeModal: () => void;
  testID?: string;
};

/** Starts an order: by delivery or to collect. Mounted until it has closed. */
export function ModeSelectionDrawer({ displayModal, closeModal, testID }: Props) {
  const { allowMultipleOrders } = useConfig();
  const { trackEvent } = useEventTracker();
  const { activeOrders } = useRecentOrders();
  const { recentOrdersHaveExpiredDVItems } = useDisruptiveItems();

  const isOrderInTheWay =
    !allowMultipleOrders && !recentOrdersHaveExpiredDVItems(activeOrders.filter(blocksNextOrder));

  function trackCloseModal() {
    closeModal();
    trackEvent(events.drawer_slider_close);
  }

  return (
    <Modal
      isVisible={displayModal}
      isMobile
      smallerCloseIcon
      onClose={trackCloseModal}
      accessibilityLabel={localizeString('basket.chooseAnOrderType')}
      style={styles.sheet}
      testID={testID}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {isOrderInTheWay ? (
          <LiveOrderView onClose={closeModal} />
        ) : (
          <OrderModeDrawer closeModal={closeModal} />
        )}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { margin: 0, justifyContent: 'flex-end' },
  // As high as its content, but never higher than the screen. The cards come closer to its edges.
  scroll: { flexGrow: 0, marginHorizontal: -spacing.xSmall },
  content: { alignItems: 'center', gap: spacing.medium },
});
