import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { displayPrice } from '#/core/market/displayPrice';
import { mapToOrderSummary } from '#/orders/orderSummary';
import type { Samples } from '#/stories/samples';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryBlock } from '#/ui-kit/galleryOnly/menu/OrderSummaryBlock';
import { OrderHelpFooter } from '#/ui-kit/orders/OrderHelpFooter';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';
import { OrderSummaryCard } from '#/ui-kit/orders/OrderSummaryCard';
import { OrderTypeSummary } from '#/ui-kit/orders/OrderTypeSummary';
import { SectionComponent } from '#/ui-kit/orders/SectionComponent';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { colors, spacing } from '#/ui-kit/theme/theme';

import { buildMenu } from '../../sandbox/data/menu/buildMenu';
import { createOrders } from '../../sandbox/data/orders';

function press() {}

const context = {
  formatPrice: (amount: string | number | undefined, countryCode: string) =>
    displayPrice(amount, { countryCode }),
  products: buildMenu('ClickAndCollect').items,
  fees: { deliveryFee: { posItemId: '7001' }, serviceCharge: { posItemId: '7010' } },
  bagTaxPosItemIds: [9001],
  foundationPosItemId: 9500,
};

const help = {
  footerHelpDescription: 'Need help with this order?',
  footerLinkFaqText: 'View our FAQs',
  footerLinkContactUsText: 'Contact Us',
  showFooterContactLink: true,
  onFooterFaqCtaPress: press,
  onFooterContactUsCtaPress: press,
};

const [live, delivered, discounted, irish] = createOrders().map((order) => {
  const { items = [], total, storeName, date, chargeDetails } = mapToOrderSummary(order, context);
  const labels = {
    orderDetail: `Your order #${order.posOrderNumber}`,
    subtitle: `#${order.webordernumber}`,
    charge: 'Payment details',
  };
  return { ...help, items, price: total, storeName, date, chargeDetails, labels };
});

const longName = 'Large Crispy Chicken Burger Meal with Sweet Potato Fries';

type Line = SummaryBlockItem & { nestedAddOns?: SummaryBlockItem[] };

const lines: Line[] = [
  {
    name: longName,
    quantity: 3,
    price: '£10.47',
    promotionMeta: { discountedPrice: 7.98 },
    ingredients: ['Sweet Potato Fries', ' Still Water ', 'Crispy Chicken Burger (No Mayo)'],
    nestedAddOns: [
      { name: 'Garlic Mayonnaise', quantity: 1, price: '50p' },
      { name: 'Tomato Ketchup', quantity: 2, price: 'FREE' },
    ],
  },
  { name: 'Cola', quantity: 1, price: '£1.89', drs: { total: 0.2 } },
  { name: 'Vanilla Shake', quantity: 1, price: '£2.99', unavailable: true },
  { name: 'Breakfast Muffin', quantity: 2, price: '£7.00', disruptiveUnavailable: true },
];

function Basket({ items }: { items: Line[] }) {
  const [held, setHeld] = useState(items);
  return (
    <OrderSummaryBlock
      items={held}
      noItemsLabel="Your basket is empty"
      noItemsButtonLabel="Start an order"
      onNoItemsPress={() => setHeld(lines)}
      addMoreLabel="Add more items"
      onEditItem={press}
      onRemoveItem={(item) => setHeld(held.filter((other) => other !== item))}
      onItemValueChange={(item, _, quantity) =>
        setHeld(held.map((other) => (other === item ? { ...item, quantity } : other)))
      }
    />
  );
}

export const samples: Samples = {
  title: 'Orders',
  pieces: {
    'OrderSummaryCard: closed': () => (
      <View style={styles.column}>
        <OrderSummaryCard {...live} />
        <OrderSummaryCard {...irish} storeName="Saint Stephen's Green Shopping Centre, Dublin" />
      </View>
    ),
    'OrderSummaryCard: locked open': () => (
      <View style={styles.column}>
        <OrderSummaryCard {...discounted} lock />
        <OrderSummaryCard {...delivered} lock />
      </View>
    ),
    'OrderSummaryCard: live': () => (
      <OrderSummaryCard
        {...live}
        lock
        liveOrder
        restaurant={{
          name: 'High Street',
          address: '1 High Street, SA1 1AA',
          opening: {
            type: 'Takeaway',
            icon: 'takeaway',
            timespan: '10:00 - 23:00',
            warning: 'Closing soon',
          },
        }}
      />
    ),
    'OrderSummaryCard: order again': () => (
      <OrderSummaryCard
        {...live}
        lock
        isHomeReorder
        buttonText="Add items to basket"
        buttonExtraText={live.price}
      />
    ),
    'OrderSummary: without names or pictures': () => (
      <View style={[styles.column, styles.white]}>
        <OrderSummary {...live} showNames={false} orderDetailsLinkText="View details" />
        <OrderSummary items={[]} price="£0.00" />
        <OrderSummary items={[{ name: longName, quantity: 1 }]} price="£10.47" />
      </View>
    ),
    OrderHelpFooter: () => <OrderHelpFooter {...help} />,
    OrderTypeSummary: () => (
      <View style={styles.column}>
        <OrderTypeSummary
          header="Order type"
          icon="takeaway"
          text="Takeaway"
          changeLabel="Change"
        />
        <OrderTypeSummary
          header="Order type"
          icon="driveThru"
          text="Drive Thru"
          changeLabel="Change"
          changeOnHeader
          small
        />
      </View>
    ),
    SectionComponent: () => (
      <SectionComponent header="Your last order" more="View all" onPressMore={press}>
        <Text>House Burger Meal</Text>
      </SectionComponent>
    ),
    'OrderSummaryBlock: basket': () => (
      <View style={styles.white}>
        <Basket items={lines} />
      </View>
    ),
    'OrderSummaryBlock: read only': () => (
      <View style={styles.white}>
        <OrderSummaryBlock items={lines} editable={false} />
      </View>
    ),
    'OrderSummaryBlock: empty': () => <Basket items={[]} />,
  },
};

const styles = StyleSheet.create({
  column: { gap: spacing.medium },
  white: { padding: spacing.medium, backgroundColor: colors.white },
});
