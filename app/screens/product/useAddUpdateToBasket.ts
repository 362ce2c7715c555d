import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { addItemToBasket, editBasketItem, removeItemFromBasket } from '#/basket/basketOperations';
import { useBasketDiscounts } from '#/basket/useBasketDiscounts';
import { linkNames } from '#/core/analytics/vocabularies';
import type { ProductModel } from '#/menu/product/useMenuItem';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { initialUpsellsState, type UpsellsState } from '#/screens/product/upsells/upsellsReducer';
import { useAddUpsells } from '#/screens/product/upsells/useAddUpsells';
import { useTrackAddToBasket } from '#/screens/product/useTrackAddToBasket';

/** Adds the product to the basket, or changes the line being edited, and leaves the page. */
export function useAddUpdateToBasket(
  { itemToRemove = [], discountsToRemove = [], basketItemKey }: ProductRouteParams,
  model: ProductModel,
) {
  const { goBack } = useNavigation();
  const { serviceSelectScreenReplace } = useTabOrderNavigate();
  const whenOnline = useWhenOnline();
  const { removeBasketDiscount } = useBasketDiscounts();
  const trackAddToBasket = useTrackAddToBasket();
  const addUpsells = useAddUpsells();
  // State would be one drawing late, and two presses would make two lines.
  const isLeaving = useRef(false);

  function saveLine(upsells: UpsellsState) {
    // Made first: without a line, nothing may leave the basket to make room for it.
    const line = model.convertToBasketItem();
    if (!line) return;
    isLeaving.current = true;

    const { menuItem, config } = line;
    for (const discount of discountsToRemove) {
      removeBasketDiscount(discount, {
        link_name: linkNames.addToBasketAndRemoveDiscount,
        discount_type: discount.discountType,
        product_id: menuItem.posItemId,
        product_name: menuItem.name,
      });
    }

    if (basketItemKey === undefined) {
      addItemToBasket(menuItem, config);
      // Only now, as bag and donation leave with the last food.
      for (const key of [itemToRemove].flat()) if (key) removeItemFromBasket(key);
      trackAddToBasket(line);
      addUpsells(upsells, menuItem.posItemId);
    } else {
      editBasketItem(basketItemKey, menuItem.posItemId, config);
    }

    if (getServiceTypeAdapter()) goBack();
    else serviceSelectScreenReplace({ basket: true, includeDelivery: true, fromProduct: true });
  }

  return function onAddUpdateToBasket(upsells: UpsellsState = initialUpsellsState) {
    if (!isLeaving.current) whenOnline(() => saveLine(upsells));
  };
}
