import { addItemToBasket } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { toBasketLine } from '#/basket/lines/toBasketLine';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { store } from '#/core/globalStore/store';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { getProductByPosItemIdAdapter } from '#/orderState/activeMenu';
import type { UpsellsState } from '#/screens/product/upsells/upsellsReducer';

/** Makes a line of each upsell; one that the menu lacks, or gives no price, is left out. */
function toLines(counts: UpsellsState) {
  // In ascending order of `posItemId`, as objects sort such keys.
  return Object.entries(counts).flatMap(([id, count]) => {
    const product = getProductByPosItemIdAdapter(store.getState(), id);
    const line = product && toBasketLine(product, count);
    return line && line.config.price > 0 ? line : [];
  });
}

/** Puts upsells into the basket as add-ons of the product that has just gone in. */
export function useAddUpsells() {
  const { trackEvent } = useEventTracker();
  const displayPrice = useDisplayPrice();

  return function addUpsells(counts: UpsellsState, posItemId: number) {
    const lines = basketSelectors.getBasketItems(store.getState());
    const parent = lines.findLast(
      ({ item, config }) => item.posItemId === posItemId && !config.isAddOn,
    );
    if (!parent) return;

    const { item: firstItem } = lines[0];
    const added: { item: typeof firstItem; cost: number; quantity: number }[] = [];
    const subTotal = basketSelectors.getBasketSubTotal(store.getState());
    for (const { item, config } of toLines(counts)) {
      addItemToBasket(item.copyWith({ parentId: parent.basketItemKey }), {
        ...config,
        isAddOn: true,
      });
      added.push({ item, cost: config.price * config.quantity, quantity: config.quantity });
      const items = added.map((addOn) => addOn.item);
      trackEvent(actions.upsellsActions.addToOrder, {
        product_name: [firstItem, ...items].map(({ name }) => `${name}; `).join(''),
        product_value: displayPrice(added.reduce((sum, { cost }) => sum + cost, subTotal)),
        product_id: [...items, firstItem].map((each) => `; ${each.posItemId}`).join(''),
        quantity: added.reduce((sum, { quantity }) => sum + quantity, 1),
      });
    }
  };
}
