import { roundMoney } from '#/core/market/roundMoney';
import { parsePrice } from '#/menu/product/parsePrice';

/** An order's line with its price as money: promotions leave amounts like 1.7999999999999998. */
export function toPennies<Line extends { price?: number | string }>(line: Line) {
  return { ...line, price: roundMoney(parsePrice(line.price) ?? 0) };
}
