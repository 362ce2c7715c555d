import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { Samples } from '#/stories/samples';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';
import { CheckinButton } from '#/ui-kit/orders/liveOrder/CheckinButton';
import { CheckinCard } from '#/ui-kit/orders/liveOrder/CheckinCard';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { LiveOrderCheckinCollectCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCollectCard';
import { LiveOrderCheckinDriveThruCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinDriveThruCard';
import { LiveOrderCheckinTableServiceCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinTableServiceCard';
import { LiveIndicator } from '#/ui-kit/orders/liveOrder/LiveIndicator';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';
import { QRCode } from '#/ui-kit/orders/QRCode';
import { colors, spacing } from '#/ui-kit/theme/theme';

import { createOrders } from '../../sandbox/data/orders';

function press() {}

const [liveOrder] = createOrders();

const order: LiveOrderCheckinCardProps = {
  headerTitle: localizeString('liveOrder.liveOrderHeaderTitle'),
  pickUpSectionTitle: localizeString('liveOrder.pickUpSectionTitle'),
  restaurantName: liveOrder.restaurantName,
  restaurantAddress: '1 High Street, Swansea, SA1 1AA',
  directionsLabel: localizeString('liveOrder.directions'),
  onDirectionsPress: press,
  restaurantDistanceLabel: localizeString('liveOrder.restaurantDistanceLabel'),
  restaurantDistance: '1.2 miles',
  serviceTypeLabel: 'Takeaway',
  serviceTypeIcon: 'takeaway',
  timeMessage: localizeString('liveOrder.TakeAwayLiveTimeDesc'),
  timespan: '10:00 - 23:00',
  onChange: press,
  orderSectionTitle: localizeString('liveOrder.orderSectionTitle'),
  orderSummary: (
    <OrderSummary
      items={liveOrder.items.map((item) => ({ ...item, imagePath: 'items/meal-burger.svg' }))}
      price={`£${liveOrder.payment.total}`}
      orderDetailsLinkText={localizeString('liveOrder.viewDetails')}
      onOrderDetails={press}
    />
  ),
  checkedInOrderHeading: localizeString('liveOrder.checkedInOrderHeading'),
  checkedInOrderDescription: localizeString('liveOrder.checkedInOrderDescription'),
  tableNumberLabel: localizeString('liveOrder.tableNumberLabel'),
  tableNumberLabelDescription: localizeString('liveOrder.tableNumberLabelDescription'),
  footerDescription: localizeString('liveOrder.needHelp'),
  footerLinkText: localizeString('liveOrder.viewFAQs'),
  footerLinkContactUsText: localizeString('liveOrder.contactUs'),
  showFooterContactLink: true,
  title: localizeString('liveOrder.checkInCardNoRadiusTitle'),
  description: localizeString('liveOrder.TakeAwayCheckInCardDesc'),
  onCheckIn: press,
  checkInEnabled: true,
};

const near = {
  isUserInCheckInRadius: true,
  restaurantDistance: '0.0 miles',
  title: localizeString('liveOrder.checkInCardInRadiusTitle'),
};
const checkedIn = {
  checkedIn: true,
  headerTitle: localizeString('liveOrder.checkedInOrderHeaderTitle'),
  orderNumber: `#${liveOrder.posOrderNumber}`,
  timeMessage: localizeString('liveOrder.TakeAwayCheckedInTimeDesc'),
  timespan: '',
};
const driveThru = {
  ...order,
  headerTitle: localizeString('liveOrder.driveThruCheckedInCardTitle'),
  orderNumber: `#${liveOrder.posOrderNumber}`,
  serviceTypeLabel: 'Drive Thru',
  serviceTypeIcon: 'driveThru',
  title: localizeString('liveOrder.drivethruCheckInCardNoRadiusTitle'),
  description: localizeString('liveOrder.DrivethruCheckInCardDesc'),
};
const tableService = {
  ...order,
  serviceTypeLabel: 'Table Service',
  serviceTypeIcon: 'tableService',
  description: localizeString('liveOrder.TableServiceCheckInCardDesc'),
  checkInCardComponent: TableForm,
};

function TableForm({ onCheckIn, ...props }: LiveOrderCheckinCardProps) {
  const [tableNumber, setTableNumber] = useState('');
  return (
    <CheckinCard {...props}>
      <TextInput
        label={localizeString('liveOrder.tableNumberInputLabel')}
        value={tableNumber}
        onChangeText={setTableNumber}
      />
      <CheckinButton {...props} onCheckIn={() => onCheckIn?.({ tableNumber })} />
    </CheckinCard>
  );
}

function MemberCode({ lifetime }: { lifetime: number | null }) {
  const [expiry] = useState(() => lifetime && Date.now() + lifetime);
  return (
    <QRCode
      value="M1001-8d6f0c2e-5b1a-4f7e"
      displayValue="1234567890123"
      description={localizeString('qrCode.showCodeDesc')}
      qrCodeExpiryDateTime={expiry}
      countdownText={localizeString('qrCode.countdownText')}
      expiryText={localizeString('qrCode.expiryText')}
    />
  );
}

export const samples: Samples = {
  title: 'Live orders',
  pieces: {
    'QRCode: runs out': () => <MemberCode lifetime={90_000} />,
    'QRCode: has run out': () => <MemberCode lifetime={-1} />,
    'QRCode: on a coloured ground, for good': () => (
      <View style={styles.coloured}>
        <MemberCode lifetime={null} />
      </View>
    ),
    LiveIndicator: () => (
      <View style={styles.row}>
        <LiveIndicator size={16} />
        <LiveIndicator size={40} color="success" speed={1000} />
        <LiveIndicator size={40} checked />
      </View>
    ),
    'Collect: on the way': () => <LiveOrderCheckinCollectCard {...order} />,
    'Collect: there': () => <LiveOrderCheckinCollectCard {...order} {...near} working />,
    'Collect: checked in': () => <LiveOrderCheckinCollectCard {...order} {...checkedIn} />,
    'Drive-thru: on the way': () => <LiveOrderCheckinDriveThruCard {...driveThru} />,
    'Drive-thru: there': () => <LiveOrderCheckinDriveThruCard {...driveThru} {...near} />,
    'Drive-thru: checked in': () => <LiveOrderCheckinDriveThruCard {...driveThru} {...checkedIn} />,
    'Table service: on the way': () => <LiveOrderCheckinTableServiceCard {...tableService} />,
    'Table service: there': () => <LiveOrderCheckinTableServiceCard {...tableService} {...near} />,
    'Table service: checked in': () => (
      <LiveOrderCheckinTableServiceCard {...tableService} {...checkedIn} tableNumber="12" />
    ),
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.medium },
  coloured: { paddingVertical: spacing.medium, backgroundColor: colors.warning },
});
