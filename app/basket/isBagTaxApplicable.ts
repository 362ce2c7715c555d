import { basketSelectors } from '#/basket/basketSelectors';
import type { Config } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';

/** Whether to offer a bag: the restaurant sells them, and the basket has none. */
export function isBagTaxApplicable({
  isBagTaxEnabled,
  bagTaxPosItemIds,
}: Pick<Config, 'isBagTaxEnabled' | 'bagTaxPosItemIds'>): boolean {
  if (!isBagTaxEnabled) return false;
  if (getServiceTypeAdapter() !== EnvUtils.getEnvParam('serviceType.takeAway')) return false;

  const isBag = ({ posItemId }: { posItemId: number | string }) =>
    bagTaxPosItemIds.includes(Number(posItemId));
  const products = getActiveMenuItemsAdapter() ?? [];
  return (
    products.some(isBag) &&
    !basketSelectors.getBasketItems(store.getState()).some(({ item }) => isBag(item))
  );
}
