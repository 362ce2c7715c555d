import { useConfig } from '#/core/config/ConfigProvider';
import { getDisruptiveItemStatus, toHostTime } from '#/menu/disruptiveItems';
import type { MenuProduct } from '#/menu/menuTypes';
import { useV10MenuAdapter } from '#/orderState/useV10Menu';

/**
 * Tells whether a product can be ordered at a time of the phone: always, unless it is sold only at
 * certain times. A screen that offers it unasked must not offer what no basket can be paid with.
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
