import { StyleSheet, View } from 'react-native';

import { getQuantity } from '#/orders/orderItems';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Counter, type CounterInputs } from '#/ui-kit/components/choices/Counter';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryBlockItemDrs } from '#/ui-kit/orders/OrderSummaryBlockItemDrs';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { SummaryBlockPrice } from '#/ui-kit/orders/SummaryBlockPrice';
import { colors, spacing, type ButtonType } from '#/ui-kit/theme/theme';

/** Looks and callbacks that all lines of a list share. */
export type LineOptions<Item extends SummaryBlockItem> = {
  itemUnavailableLabel?: string;
  editLabel?: string;
  removeLabel?: string;
  /** For the Remove button of an unavailable line. */
  removeButtonType?: ButtonType;
  /** For the Edit and Remove buttons of all other lines. */
  editButtonType?: ButtonType;
  onItemValueChange?: (item: Item, index: number | undefined, quantity: number) => void;
  onEditItem?: (item: Item, index: number | undefined) => void;
  onRemoveItem?: (item: Item, index: number | undefined) => void;
};

type Props<Item extends SummaryBlockItem> = LineOptions<Item> &
  Pick<CounterInputs, 'onPressIncrease' | 'onPressDecrease'> & {
    item: Item;
    /** Passed to the callbacks. */
    index?: number;
    maxQuantity?: number;
    bottomBorder?: boolean;
    disableEdit?: boolean;
    /** Shows the quantity before the name instead of a counter. */
    disableQuantity?: boolean;
    disableRemove?: boolean;
  };

export const testIds = {
  editButton: 'OrderSummaryBlockItem:ItemsEditButton',
  removeButton: 'OrderSummaryBlockItem:ItemsRemoveButton',
} as const;

/** A longer warning needs several lines. */
const SHORT_WARNING = 20;

/** A line of the basket or of an order. */
export function OrderSummaryBlockItem<Item extends SummaryBlockItem>({
  item,
  index,
  itemUnavailableLabel = 'Item is not available',
  editLabel = 'Edit',
  removeLabel = 'Remove',
  removeButtonType = 'tertiary',
  editButtonType = 'tertiary',
  onItemValueChange,
  onEditItem,
  onRemoveItem,
  onPressIncrease,
  onPressDecrease,
  maxQuantity,
  bottomBorder = true,
  disableEdit = false,
  disableQuantity = false,
  disableRemove = false,
}: Props<Item>) {
  const { name, quantity, unavailable = false, disruptiveUnavailable = false } = item;
  const ingredients = item.ingredients?.map((text) => text.trim()).filter(Boolean) ?? [];
  // For screen readers: the same product may stand on several lines, each made differently.
  const fullName = [name, ...ingredients].join(', ');
  const remove = () => onRemoveItem?.(item, index);

  function drawWarning(text: string) {
    return (
      <View style={[styles.warning, text.length > SHORT_WARNING && styles.fromTop]}>
        {/* Without this view a browser would shrink the icon beside a long warning. */}
        <View>
          <Icon name="alertCircle" size={18} colorName="error" />
        </View>
        <Text type="mediumBold" color="error" style={styles.shrinking}>
          {text}
        </Text>
      </View>
    );
  }

  function drawUnavailable() {
    return (
      <View style={styles.ends}>
        {drawWarning(itemUnavailableLabel)}
        {disableRemove ? null : (
          <Button
            size="xSmall"
            type={removeButtonType}
            text={removeLabel}
            accessibilityLabel={`${removeLabel} ${fullName}`}
            onPress={remove}
            containerStyle={disruptiveUnavailable && styles.urgentButton}
            textStyle={disruptiveUnavailable && styles.urgentText}
          />
        )}
      </View>
    );
  }

  function drawButtonsAndPrice() {
    const look = { size: 'xSmall', type: editButtonType, backgroundColor: 'transparent' } as const;
    return (
      <View style={[styles.ends, styles.wrapping]}>
        <View style={styles.buttons}>
          {disableEdit ? null : (
            <Button
              {...look}
              text={editLabel}
              accessibilityLabel={`${editLabel} ${fullName}`}
              onPress={() => onEditItem?.(item, index)}
              testID={testIds.editButton}
            />
          )}
          {disableRemove ? null : (
            <Button
              {...look}
              text={removeLabel}
              accessibilityLabel={`${removeLabel} ${fullName}`}
              onPress={remove}
              testID={testIds.removeButton}
            />
          )}
        </View>
        <SummaryBlockPrice
          price={item.price}
          discountedPrice={item.promotionMeta?.discountedPrice ?? item.discountedPrice}
        />
      </View>
    );
  }

  return (
    <View style={[styles.line, bottomBorder && styles.bordered]}>
      <View style={styles.ends}>
        <Text type="subtitle" color="oxbowBlack" style={styles.shrinking}>
          {disableQuantity ? `${quantity} X ${name}` : name}
        </Text>
        {disableQuantity ? null : (
          <Counter
            name={fullName}
            useIcons
            iconSize={29}
            textType="large"
            counterFontSize={14}
            spacing={2}
            value={getQuantity(item)}
            max={maxQuantity}
            disabledIncrement={unavailable}
            disabledDecrement={unavailable}
            onPressIncrease={onPressIncrease}
            onPressDecrease={onPressDecrease}
            onValueChange={(next) => onItemValueChange?.(item, index, next)}
          />
        )}
      </View>
      {ingredients.length > 0 ? <Text type="small">{ingredients.join(', ')}</Text> : null}
      <OrderSummaryBlockItemDrs item={item} />
      {item.problem ? drawWarning(item.problem) : null}
      {unavailable || disruptiveUnavailable ? drawUnavailable() : drawButtonsAndPrice()}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { gap: spacing.xSmall },
  bordered: {
    paddingBottom: spacing.medium,
    marginBottom: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.lighterGray,
  },
  ends: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.medium,
  },
  wrapping: { flexWrap: 'wrap', rowGap: spacing.xSmall },
  shrinking: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: spacing.medium },
  warning: { flexDirection: 'row', alignItems: 'center', columnGap: 4, flexShrink: 1 },
  fromTop: { alignItems: 'flex-start', marginTop: -4 },
  urgentButton: { borderColor: colors.error },
  urgentText: { color: colors.error },
});
