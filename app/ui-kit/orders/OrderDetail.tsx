import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { OrderPriceLine } from '#/ui-kit/orders/OrderPriceLine';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';
import { OrderTypeSummary } from '#/ui-kit/orders/OrderTypeSummary';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import {
  OpeningHoursSingle,
  type OpeningHoursSingleProps,
} from '#/ui-kit/restaurants/OpeningHoursSingle';
import { colors, spacing } from '#/ui-kit/theme/theme';

const defaultLabels = {
  editOrder: 'Edit your order',
  change: 'Change',
  orderType: 'Order type',
  charge: 'Charge details',
  orderDetail: 'Your order',
  missed: 'Missed Something?',
  restaurantInfo: 'Restaurant Info',
  cancelButton: 'Cancel my order',
  /** Shows below the title of the order's lines. */
  subtitle: '',
};

type OrderRestaurant = {
  name?: string;
  address?: string;
  opening?: OpeningHoursSingleProps;
  /** Changes the service type of a live order. */
  onChange?: () => void;
};

export type OrderDetailProps = {
  items: SummaryBlockItem[];
  chargeDetails?: { description: string; value?: string }[];
  /** Lets the customer change or cancel the order. */
  liveOrder?: boolean;
  isHomeReorder?: boolean;
  orderType?: string;
  orderTypeIcon?: IconName;
  onCancelPressed?: () => void;
  restaurant?: OrderRestaurant;
  labels?: Partial<typeof defaultLabels>;
};

/** All details of an order: its restaurant, its lines and its bill. */
export function OrderDetail({
  items,
  chargeDetails,
  liveOrder = false,
  isHomeReorder = false,
  orderType = 'Takeaway',
  orderTypeIcon = 'takeaway',
  onCancelPressed = () => {},
  restaurant,
  labels,
}: OrderDetailProps) {
  const texts = { ...defaultLabels, ...labels };
  return (
    <View style={styles.detail}>
      {liveOrder ? (
        <>
          <Divider style={styles.divider} />
          <Text type="title" accessibilityRole="header">
            {texts.editOrder}
          </Text>
          <OrderTypeSummary
            header={texts.orderType}
            text={orderType}
            icon={orderTypeIcon}
            changeLabel={texts.change}
            onChange={restaurant?.onChange}
            sectionNoPadding
          />
          <Text type="subtitle">{texts.missed}</Text>
          <Button
            type="tertiary"
            size="small"
            text={texts.cancelButton}
            onPress={onCancelPressed}
          />
        </>
      ) : null}
      {restaurant ? <RestaurantInfo {...restaurant} header={texts.restaurantInfo} /> : null}
      <View style={[styles.heading, !isHomeReorder && styles.ruled]}>
        <Text type="title" accessibilityRole="header" color="oxbowBlack">
          {texts.orderDetail}
        </Text>
        {texts.subtitle ? <Text type="large">{texts.subtitle}</Text> : null}
        <Divider style={styles.underline} />
        {isHomeReorder ? <Divider /> : null}
      </View>
      <View>
        {items.map((item, index) => (
          <OrderSummaryBlockItem
            key={index}
            item={item}
            disableQuantity
            disableEdit
            disableRemove
          />
        ))}
      </View>
      {chargeDetails ? (
        <View style={styles.charges}>
          <Text type="subtitle">{texts.charge}</Text>
          {chargeDetails.map(({ description, value }, index) => (
            <OrderPriceLine
              key={index}
              description={description}
              value={value}
              color={value?.startsWith('-') ? 'green' : undefined}
              emphasis={index === chargeDetails.length - 1}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

function RestaurantInfo({ header, address, opening }: OrderRestaurant & { header: string }) {
  if (!address && !opening) return null;
  return (
    <>
      <Divider style={styles.divider} />
      <Text type="subtitle">{header}</Text>
      {address ? (
        <View style={styles.address}>
          <Icon name="location" size={18} />
          <Text type="small" style={styles.shrinking}>
            {address}
          </Text>
        </View>
      ) : null}
      {opening ? (
        <OpeningHoursSingle
          type={opening.type}
          icon={opening.icon}
          timespan={opening.timespan}
          warning={opening.warning}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: spacing.xSmall },
  underline: { marginTop: spacing.xSmall },
  detail: { gap: spacing.xSmall, marginTop: spacing.xSmall },
  heading: { marginTop: spacing.xSmall, paddingTop: spacing.medium, marginBottom: spacing.xSmall },
  ruled: { borderTopWidth: 1, borderTopColor: colors.lightGray },
  address: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.xSmall },
  shrinking: { flexShrink: 1 },
  charges: { gap: spacing.xSmall },
});
