import { useEffect, useEffectEvent, useRef } from 'react';

import type { MenuId } from '#/menu/menuTypes';
import { useMenuItem } from '#/menu/product/useMenuItem';

export type BasketLineToAdd = NonNullable<
  ReturnType<ReturnType<typeof useMenuItem>['convertToBasketItem']>
>;

type Props = {
  item: { posItemId: MenuId };
  quantity: number;
  /** Told once, as soon as the product is known with its price. */
  addBasketItem: (line: BasketLineToAdd) => void;
};

/** Draws nothing: it waits for a product's model and hands it over as a line for the basket. */
export function AddItemToBasket({ item, quantity, addBasketItem }: Props) {
  const { isReady, price, convertToBasketItem } = useMenuItem(
    { posItemId: item.posItemId },
    quantity,
  );
  const isSellable = isReady && price > 0;
  const isAdded = useRef(false);

  const add = useEffectEvent(() => {
    const line = isAdded.current ? null : convertToBasketItem();
    if (!line) return;
    isAdded.current = true;
    addBasketItem(line);
  });

  useEffect(() => {
    if (isSellable) add();
  }, [isSellable]);

  return null;
}
