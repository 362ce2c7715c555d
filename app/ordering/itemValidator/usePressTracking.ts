import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { store } from '#/core/globalStore/store';
import { MenuItem } from '#/menu/product/MenuItem';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';
import { getActiveMenuCategoriesAdapter, getActiveMenuItemsAdapter } from '#/orderState/activeMenu';

function describeItem({ posItemId, name, order, isOffer, isReward }: ValidatableItem) {
  if (isOffer) return { offerName: name, offerOrder: order, offerProductId: posItemId };
  if (isReward) return { rewardType: name, rewardId: posItemId };
  return { productName: name, productId: posItemId };
}

function findWithCategory({ posItemId }: ValidatableItem) {
  const product = getActiveMenuItemsAdapter()?.find(
    (item) => item.categoryId !== undefined && String(item.posItemId) === String(posItemId),
  );
  const category = getActiveMenuCategoriesAdapter(store.getState())?.find(
    ({ categoryId }) => categoryId === product?.categoryId,
  );
  return { product, categoryName: category?.name };
}

/** Reports what a press on a product, an offer or a reward led to. */
export function usePressTracking() {
  const { trackEvent, trackSelectItem } = useEventTracker();

  function reportPress(actionName: string, item: ValidatableItem, productCategory = 'NA') {
    trackEvent(events.buttonClick, { actionName, productCategory, ...describeItem(item) });
  }

  return {
    reportPress,

    reportProduct(item: ValidatableItem) {
      const { product, categoryName } = findWithCategory(item);
      if (!product) return;
      trackSelectItem(new MenuItem({ ...product }), categoryName ?? 'NA');
      reportPress(events.viewProduct, item, categoryName);
      trackEvent(events.itemClick, {
        product_name: item.name,
        product_category: categoryName,
        item_id: item.posItemId,
      });
    },

    reportOffer(item: ValidatableItem) {
      trackEvent(events.offerItemClick, {
        offer_name: item.name,
        offer_product_id: item.posItemId,
      });
      reportPress(events.viewOffer, item);
    },

    reportLoggedOutOffer({ name, productId, offerId }: ValidatableItem) {
      trackEvent(events.menuLoggedOutOfferClick, {
        actionName: actions.menu.menuOfferClick,
        productId,
        offerName: name,
        offerId,
      });
    },

    reportUpsellView({ name, posItemId }: ValidatableItem) {
      trackEvent(events.viewUpsellsPrompt, {
        actionName: actions.upsellsPromptActions.view,
        productName: name,
        productId: posItemId,
      });
    },

    reportUpsell({ posItemId }: ValidatableItem, priceDifference: string) {
      trackEvent(events.viewUpsellsPrompt, {
        product_id: posItemId,
        upgrade_value: priceDifference,
      });
    },
  };
}
