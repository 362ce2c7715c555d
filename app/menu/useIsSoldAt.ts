import { useConfig } from '#/core/config/ConfigProvider';
import { getDisruptiveItemStatus, toHostTime } from '#/menu/disruptiveItems';
import type { MenuProduct } from '#/menu/menuTypes';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

/**
 * Tells whether a product can be ordered at a time on the phone's clock: always, unless it is a
 * disruptive item. Screens ask this before they suggest a product, as no basket with an unavailable
 * one can be paid.
 */
export function useIsSoldAt() {
  const { enableDisruptiveItems } = useConfig();
  const { lastFetched } = useV10MenuAdapter();

  return function isSoldAt({ disruptiveValue }: MenuProduct, phoneTime: number): boolean {
    if (!disruptiveValue) return true;
    const now = toHostTime(phoneTime, lastFetched);
    return (
      enableDisruptiveItems && getDisruptiveItemStatus(disruptiveValue, now, 0).isItemAvailable
    );
  };
}
