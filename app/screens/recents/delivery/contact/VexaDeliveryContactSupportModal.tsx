import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';
import { DeliveredByLogo } from '#/ordering/delivery/DeliveredByLogo';
import type { DeliveryOrderSupportInfo } from '#/orders/orderRecords';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { CallSection } from '#/screens/recents/delivery/contact/CallSection';
import { InformationSection } from '#/screens/recents/delivery/InformationSection';
import { ProofOfDeliverySection } from '#/screens/recents/delivery/ProofOfDeliverySection';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  callSectionWrapper: 'VexaDeliveryContactSupportModal:CallSectionWrapper',
  proofOfDeliveryWrapper: 'VexaDeliveryContactSupportModal:ProofOfDeliveryWrapper',
  orderNumberWrapper: 'VexaDeliveryContactSupportModal:OrderNumberWrapper',
  webOrderWrapper: 'VexaDeliveryContactSupportModal:WebOrderWrapper',
  orderDateWrapper: 'VexaDeliveryContactSupportModal:OrderDateWrapper',
  customerEmailWrapper: 'VexaDeliveryContactSupportModal:CustomerEmailWrapper',
  customerPhoneWrapper: 'VexaDeliveryContactSupportModal:CustomerPhoneWrapper',
  deliveryAddressWrapper: 'VexaDeliveryContactSupportModal:DeliveryAddressWrapper',
} as const;

/** Whom to call about a delivery, and what they will ask; open while an order's details are set. */
export function VexaDeliveryContactSupportModal() {
  const { supportForOrder, setSupportForOrder } = useRecentOrders();
  const { height } = useWindowDimensions();
  const [lastOrder, setLastOrder] = useState(supportForOrder);
  if (supportForOrder && supportForOrder !== lastOrder) setLastOrder(supportForOrder);
  // The modal keeps its content while it closes.
  const order = supportForOrder ?? lastOrder;
  const close = () => setSupportForOrder(null);

  return (
    <Modal
      type="bottom"
      isVisible={Boolean(supportForOrder)}
      title={localizeString('global.customerSupport')}
      onClose={close}
      onBackdropPress={close}
      smallerCloseIcon
      backdropOpacity={0.25}
      backgroundColor={colors.backgroundColor}
      modalInnerMaxHeight={height * 0.9}
      style={styles.sheet}
    >
      {order ? <SupportDetails order={order} /> : null}
    </Modal>
  );
}

function SupportDetails({ order }: { order: DeliveryOrderSupportInfo }) {
  const { deliveryPartner, photoProofOfDelivery, orderNumber, orderDate } = order;
  return (
    <>
      <ScrollView style={styles.body} contentContainerStyle={styles.sections}>
        {deliveryPartner ? (
          <CallSection partner={deliveryPartner} testID={testIds.callSectionWrapper} />
        ) : null}
        {photoProofOfDelivery ? (
          <ProofOfDeliverySection
            imageURL={photoProofOfDelivery}
            testID={testIds.proofOfDeliveryWrapper}
          />
        ) : null}
        <InformationSection
          label="liveOrder.vexaDeliveryHistoryPlaceholderTitle"
          value={orderNumber && `#${orderNumber}`}
          testID={testIds.orderNumberWrapper}
        />
        <InformationSection
          label="recents.customerSupportModalWebOrderID"
          value={order.webOrderNumber}
          testID={testIds.webOrderWrapper}
        />
        <InformationSection
          label="recents.customerSupportModalOrderTime"
          value={orderDate && DateUtils.formatDate(orderDate, 'HH:mm DD/MM/YY')}
          testID={testIds.orderDateWrapper}
        />
        <InformationSection
          label="recents.customerSupportModalEmail"
          value={order.customerEmail}
          testID={testIds.customerEmailWrapper}
        />
        <InformationSection
          label="recents.customerSupportModalPhone"
          value={order.customerPhone}
          testID={testIds.customerPhoneWrapper}
        />
        <InformationSection
          label="recents.customerSupportModalAddress"
          value={order.deliveryAddress}
          testID={testIds.deliveryAddressWrapper}
        />
      </ScrollView>
      <View style={styles.logo}>
        <DeliveredByLogo deliveryPartner={deliveryPartner} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { margin: 0 },
  body: { flexGrow: 0, flexShrink: 1 },
  sections: { gap: spacing.medium },
  logo: { alignItems: 'center' },
});
