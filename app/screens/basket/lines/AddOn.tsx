import { editBasketItem } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { describeLine } from '#/screens/basket/lines/describeLine';
import { removeLine } from '#/screens/basket/lines/removeLine';
import { useQuantityTracking } from '#/screens/basket/lines/useQuantityTracking';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';

type Props = {
  item: BasketDisplayLine;
  parentBasketKey: string;
  editable: boolean;
};

/** An add-on, under the line that it belongs to. */
export function AddOn({ item, parentBasketKey, editable }: Props) {
  const quantityTracking = useQuantityTracking();
  const displayPrice = useDisplayPrice();
  const { basketItemKey, posItemId, config, maxQuantity, disruptiveConfig } = item;
  const { isItemDisruptive, isItemWithinGracePeriod } = disruptiveConfig;

  function changeQuantity(units: number) {
    const parent = { ...item.item.parent, [parentBasketKey]: units };
    const quantity = Object.values(parent).reduce((sum, each) => sum + each, 0);
    editBasketItem(basketItemKey, posItemId, { ...config, quantity }, parent);
  }

  return (
    <OrderSummaryBlockItem
      item={{
        ...item,
        ingredients: describeLine(config, displayPrice),
        disruptiveUnavailable: isItemDisruptive && !isItemWithinGracePeriod,
      }}
      bottomBorder={false}
      maxQuantity={maxQuantity}
      disableEdit
      disableQuantity={!editable}
      disableRemove={!editable}
      removeLabel={localizeString('basket.remove')}
      itemUnavailableLabel={localizeString('basket.disruptiveItemUnavailable')}
      onItemValueChange={(_item, _index, units) => changeQuantity(units)}
      onRemoveItem={() => removeLine(item)}
      {...quantityTracking}
    />
  );
}
