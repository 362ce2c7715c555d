import type { BasketDisplayLine } from '#/basket/useBasket';
import { localizeString } from '#/core/texts/localizeString';
import { LineWithAddOns } from '#/screens/basket/lines/LineWithAddOns';
import { removeLine } from '#/screens/basket/lines/removeLine';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';

type Props = {
  item: BasketDisplayLine;
  addOns: BasketDisplayLine[];
  lastItem: boolean;
};

/** A line whose product the restaurant doesn't have: it can only be removed. */
export function BasketItemUnavailable({ item, addOns, lastItem }: Props) {
  const { basketItemKey } = item;
  return (
    <LineWithAddOns
      basketItemKey={basketItemKey}
      addOns={addOns}
      lastItem={lastItem}
      onRemove={() => removeLine(item)}
    >
      {(askToRemove) => (
        <OrderSummaryBlockItem
          item={{ ...item, ingredients: [], unavailable: true }}
          bottomBorder={false}
          disableQuantity
          disableEdit
          itemUnavailableLabel={localizeString('basket.unavailable')}
          removeLabel={localizeString('basket.remove')}
          removeButtonType="primary"
          onRemoveItem={askToRemove}
        />
      )}
    </LineWithAddOns>
  );
}
