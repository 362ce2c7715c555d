import { memo, useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';

import { editBasketItem } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { describeLine } from '#/screens/basket/lines/describeLine';
import { isSameLine } from '#/screens/basket/lines/isSameLine';
import { LineWithAddOns } from '#/screens/basket/lines/LineWithAddOns';
import { removeLine } from '#/screens/basket/lines/removeLine';
import { useQuantityTracking } from '#/screens/basket/lines/useQuantityTracking';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';

type Props = {
  item: BasketDisplayLine;
  addOns: BasketDisplayLine[];
  lastItem: boolean;
  editable?: boolean;
};

function isSameItem({ item, addOns, ...others }: Props, before: Props): boolean {
  return (
    isSameLine(item, before.item) &&
    addOns.length === before.addOns.length &&
    addOns.every((addOn, index) => isSameLine(addOn, before.addOns[index])) &&
    shallowEqual({ ...before, ...others }, before)
  );
}

/** A line of the basket with its add-ons, and all that the customer can do to it. */
export const BasketItem = memo(function BasketItem({
  item,
  addOns,
  lastItem,
  editable = true,
}: Props) {
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { trackButtonClick, trackEvent } = useEventTracker();
  const { editProduct } = useTabOrderNavigate();
  const quantityTracking = useQuantityTracking();
  const displayPrice = useDisplayPrice();

  const { basketItemKey, posItemId, isOffer, isReward, config, lostChoices } = item;
  const isBag = bagTaxPosItemIds.includes(posItemId);
  const isFixed = isBag || posItemId === foundationPosItemId;

  const { isItemDisruptive, isItemAvailable, isItemWithinGracePeriod } = item.disruptiveConfig;
  const hasEnded = isItemDisruptive && !isItemAvailable;
  const hasGracePeriodEnded = isItemDisruptive && !isItemWithinGracePeriod;
  const trackEnd = useEffectEvent(() => {
    if (hasGracePeriodEnded) trackEvent(events.disruptiveEndGracePeriod);
    if (hasEnded) trackEvent(events.disruptiveEndPeriod);
  });
  useEffect(() => trackEnd(), [hasEnded, hasGracePeriodEnded]);

  function remove() {
    removeLine(item);
    trackEvent(events.removeCartItem, { product_id: posItemId });
    if (hasGracePeriodEnded) trackButtonClick(actions.basket.removeExpiredDVItem);
  }

  function edit() {
    trackEvent(events.editCartItem);
    editProduct(posItemId, isOffer, isReward, basketItemKey);
  }

  const summary = {
    ...item,
    name: isBag ? localizeString('basket.bagName') : item.name,
    ingredients: isBag
      ? [localizeString('basket.bagBasketDescription')]
      : describeLine(config, displayPrice),
    problem:
      lostChoices && localizeString('basket.lostChoices', { choices: lostChoices.join(', ') }),
    disruptiveUnavailable: hasGracePeriodEnded,
  };
  return (
    <LineWithAddOns
      basketItemKey={basketItemKey}
      addOns={addOns}
      lastItem={lastItem}
      editable={editable}
      onRemove={remove}
    >
      {(askToRemove) => (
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
          onRemoveItem={askToRemove}
          {...quantityTracking}
        />
      )}
    </LineWithAddOns>
  );
}, isSameItem);
