import { removeItemFromBasket } from '#/basket/basketOperations';
import type { BasketDisplayLine } from '#/basket/useBasket';
import { localizeString } from '#/core/texts/localizeString';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';

type Props = {
  item: BasketDisplayLine;
  lastItem: boolean;
  index?: number;
};

/** A line whose product the restaurant doesn't have: it can only go. */
export function BasketItemUnavailable({ item, lastItem, index }: Props) {
  return (
    <OrderSummaryBlockItem
      item={{ ...item, ingredients: [], unavailable: true }}
      index={index}
      bottomBorder={!lastItem}
      disableQuantity
      disableEdit
      itemUnavailableLabel={localizeString('basket.unavailable')}
      removeLabel={localizeString('basket.remove')}
      removeButtonType="primary"
      onRemoveItem={() => removeItemFromBasket(item.basketItemKey)}
    />
  );
}
