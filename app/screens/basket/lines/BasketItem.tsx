import { memo, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { editBasketItem, removeItemFromBasket } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/useTabOrderNavigate';
import { AddOn } from '#/screens/basket/lines/AddOn';
import { describeLine } from '#/screens/basket/lines/describeLine';
import { isSameLine } from '#/screens/basket/lines/isSameLine';
import { RemoveConfirmPrompt } from '#/screens/basket/lines/RemoveConfirmPrompt';
import { useQuantityTracking } from '#/screens/basket/lines/useQuantityTracking';
import { Text } from '#/ui-kit/components/texts/Text';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  item: BasketDisplayLine;
  /** The line's extras. */
  addOns: BasketDisplayLine[];
  lastItem: boolean;
  editable?: boolean;
  nestedAddOnsLabel: string;
};

function isSameItem({ item, addOns, ...others }: Props, before: Props): boolean {
  return (
    isSameLine(item, before.item) &&
    addOns.length === before.addOns.length &&
    addOns.every((addOn, index) => isSameLine(addOn, before.addOns[index])) &&
    shallowEqual({ ...before, ...others }, before)
  );
}

/** A line of the basket with its extras, and all that the customer can do to it. */
export const BasketItem = memo(function BasketItem({
  item,
  addOns,
  lastItem,
  editable = true,
  nestedAddOnsLabel,
}: Props) {
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { trackButtonClick, trackEvent } = useEventTracker();
  const { editProduct } = useTabOrderNavigate();
  const quantityTracking = useQuantityTracking();
  const [isVisible, setIsVisible] = useState(false);

  const { basketItemKey, posItemId, isOffer, isReward, config, disruptiveConfig } = item;
  const isBag = bagTaxPosItemIds.includes(posItemId);
  const isFixed = isBag || posItemId === foundationPosItemId;
  const hasAddOns = addOns.length > 0;

  const { isItemDisruptive, isItemAvailable, isItemWithinGracePeriod } = disruptiveConfig;
  const hasEnded = isItemDisruptive && !isItemAvailable;
  const hasGracePeriodEnded = isItemDisruptive && !isItemWithinGracePeriod;
  const trackEnd = useEffectEvent(() => {
    if (hasGracePeriodEnded) trackEvent(events.disruptiveEndGracePeriod);
    if (hasEnded) trackEvent(events.disruptiveEndPeriod);
  });
  useEffect(() => trackEnd(), [hasEnded, hasGracePeriodEnded]);

  function remove() {
    removeItemFromBasket(basketItemKey);
    trackEvent(events.removeCartItem, { product_id: posItemId });
    if (hasGracePeriodEnded) trackButtonClick(actions.basket.removeExpiredDVItem);
  }

  function edit() {
    trackEvent(events.editCartItem);
    editProduct(posItemId, isOffer, isReward, basketItemKey);
  }

  function onConfirm(isConfirmed: boolean) {
    setIsVisible(false);
    if (isConfirmed) remove();
  }

  const summary = {
    ...item,
    name: isBag ? localizeString('basket.bagName') : item.name,
    ingredients: isBag ? [localizeString('basket.bagBasketDescription')] : describeLine(config),
    disruptiveUnavailable: hasGracePeriodEnded,
  };
  return (
    <View style={[styles.line, !lastItem && styles.bordered]}>
      <OrderSummaryBlockItem
        item={summary}
        bottomBorder={false}
        maxQuantity={item.maxQuantity}
        disableEdit={!editable || isFixed}
        disableQuantity={!editable || isFixed || isOffer || isReward}
        disableRemove={!editable}
        editLabel={localizeString('basket.edit')}
        removeLabel={localizeString('basket.remove')}
        itemUnavailableLabel={localizeString('basket.disruptiveItemUnavailable')}
        onItemValueChange={(_item, _index, quantity) =>
          editBasketItem(basketItemKey, posItemId, { ...config, quantity })
        }
        onEditItem={edit}
        onRemoveItem={hasAddOns ? () => setIsVisible(true) : remove}
        {...quantityTracking}
      />
      {hasAddOns ? (
        <View style={styles.addOns}>
          <Text type="subtitle" color="darkGray">
            {nestedAddOnsLabel}
          </Text>
          {addOns.map((addOn) => (
            <AddOn
              key={addOn.basketItemKey}
              item={addOn}
              parentBasketKey={basketItemKey}
              editable={editable}
            />
          ))}
          <RemoveConfirmPrompt
            title={localizeString('basket.removeConfirmTitle')}
            body={localizeString('basket.removeConfirmBody')}
            yesLabel={localizeString('basket.removeYesButtonText')}
            noLabel={localizeString('basket.removeNoButtonText')}
            onConfirm={onConfirm}
            isVisible={isVisible}
          />
        </View>
      ) : null}
    </View>
  );
}, isSameItem);

const styles = StyleSheet.create({
  line: { gap: 16 },
  bordered: {
    paddingBottom: 16,
    marginBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.lighterGray,
  },
  addOns: { gap: 16, paddingLeft: 16 },
});
