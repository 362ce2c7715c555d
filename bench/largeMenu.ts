import type { RestaurantMenu } from '#/menu/menuTypes';
import { MODE_TYPE } from '#/orderState/orderTypes';

import { buildMenu } from '../sandbox/data/menu/buildMenu';

/** The sample menu with its products repeated under other ids, up to the given number. */
export function createLargeMenu(size: number): RestaurantMenu {
  const file = buildMenu(MODE_TYPE.COLLECT);
  const items = Array.from({ length: size }, (_, index) => {
    const product = file.items[index % file.items.length];
    const round = Math.floor(index / file.items.length) || '';
    const { posItemId, objectKey } = product;
    return {
      ...product,
      posItemId: `${posItemId}${round}`,
      objectKey: `${objectKey}${round}`,
    };
  });
  return { ...file, items, menu: { channel: '', lastModifiedDate: '', menuUrl: '' } };
}
