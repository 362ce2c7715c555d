import { shallowEqual } from 'react-redux';

import type { BasketDisplayLine } from '#/basket/useBasket';

/** Whether a line looks the same: each change of the basket makes new records of all lines. */
export function isSameLine(line: BasketDisplayLine, before: BasketDisplayLine): boolean {
  return (
    line.item === before.item &&
    line.config === before.config &&
    line.price === before.price &&
    line.maxQuantity === before.maxQuantity &&
    line.drs.total === before.drs.total &&
    shallowEqual(line.promotionMeta, before.promotionMeta) &&
    shallowEqual(line.disruptiveConfig, before.disruptiveConfig)
  );
}
