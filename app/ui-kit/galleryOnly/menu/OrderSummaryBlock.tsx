import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryBlockItem, type LineOptions } from '#/ui-kit/orders/OrderSummaryBlockItem';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props<Item extends SummaryBlockItem> = LineOptions<Item> & {
  /** A record's own props for its line, such as `maxQuantity`, replace the list's. */
  items: (Item & { nestedAddOns?: Item[] })[];
  editable?: boolean;
  noItemsLabel?: string;
  noItemsButtonLabel?: string;
  onNoItemsPress?: () => void;
  addMoreLabel?: string;
  onAddMoreItems?: () => void;
  nestedAddOnsLabel?: string;
};

/** The lines of a basket or order, each with its add-ons. */
export function OrderSummaryBlock<Item extends SummaryBlockItem>({
  items,
  editable = true,
  noItemsLabel,
  noItemsButtonLabel,
  onNoItemsPress,
  addMoreLabel,
  onAddMoreItems,
  nestedAddOnsLabel = 'ADDED EXTRAS',
  ...options
}: Props<Item>) {
  if (items.length === 0) {
    return (
      <View style={styles.empty}>
        <Text type="subtitle">{noItemsLabel}</Text>
        <Button type="secondary" text={noItemsButtonLabel} onPress={onNoItemsPress} />
      </View>
    );
  }

  const drawAddOn = (addOn: Item, index: number, { length }: Item[]) => (
    <View
      key={index}
      style={[index > 0 ? styles.next : styles.first, index < length - 1 && styles.bordered]}
    >
      <OrderSummaryBlockItem
        {...options}
        bottomBorder={false}
        disableQuantity={!editable}
        {...addOn}
        item={addOn}
        index={index}
        disableRemove={false}
        disableEdit
      />
    </View>
  );

  return (
    <View>
      {items.map((item, index) => (
        <View key={index}>
          <OrderSummaryBlockItem
            {...options}
            bottomBorder={index < items.length - 1}
            disableRemove={!editable}
            disableEdit={!editable}
            disableQuantity={!editable}
            {...item}
            item={item}
            index={index}
          />
          {item.nestedAddOns?.length ? (
            <View style={[styles.addOns, styles.bordered]}>
              <Text type="subtitle" color="inactiveGray">
                {nestedAddOnsLabel}
              </Text>
              {item.nestedAddOns.map(drawAddOn)}
            </View>
          ) : null}
        </View>
      ))}
      {editable ? (
        <Button
          type="tertiary"
          size="small"
          backgroundColor="transparent"
          text={addMoreLabel}
          onPress={onAddMoreItems}
          containerStyle={styles.addMore}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { gap: spacing.medium, padding: spacing.medium, backgroundColor: colors.white },
  bordered: {
    paddingBottom: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.lighterGray,
  },
  addMore: { marginTop: spacing.medium },
  addOns: { marginLeft: spacing.large, marginBottom: spacing.medium },
  first: { marginTop: spacing.xSmall },
  next: { marginTop: spacing.medium },
});
