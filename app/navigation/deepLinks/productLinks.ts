import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { forwardDeliveryLink, isDeliveryDeepLink } from '#/navigation/deepLinks/deliveryLinks';
import { getQuery, getQueryTexts } from '#/navigation/deepLinks/linkQuery';
import { findLinkedProducts } from '#/ordering/links/linkedProducts';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';

const productPath = /\w:\/\/menu\/product\/(\d*)/;

/** Whether the link leads to a product, or to a list of them. */
export const isProductLink = (link: string) => productPath.test(link);

/** Whether the link fills the basket, which takes "add" as a whole word. */
const asksToAdd = (link: string, query: Map<string, string>) =>
  [...link.split('?')[0].split('/'), ...[...query].flat()].includes('add');

/** Handles a link that opens a product, or that leads to the basket and fills it there. */
export function handleProductDeepLink(link: string): string | null {
  const query = getQueryTexts(getQuery(link));
  const posItemId = productPath.exec(link)?.[1];
  if (posItemId && isDeliveryDeepLink(link)) return forwardDeliveryLink(link);

  // Another menu is read once it is there.
  const isOnActiveMenu = !query.has('refid') && !query.has('modeType');
  const posItemIds = posItemId || (query.get('posItemIds') ?? '');
  const isMissing = getActiveMenuItemsAdapter() && findLinkedProducts(posItemIds).length === 0;
  if (isOnActiveMenu && isMissing) return null;
  if (!asksToAdd(link, query)) return posItemId ? link : null;
  const added = posItemId ? [`posItemIds=${posItemId}`] : [];
  return `${APP_DEEP_LINK_PREFIX}menu/basket?${[...added, getQuery(link)].filter(Boolean).join('&')}`;
}
