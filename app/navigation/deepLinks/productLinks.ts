import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { toBasketLine } from '#/basket/lines/toBasketLine';
import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { delay } from '#/core/time/delay';
import type { MenuProduct } from '#/menu/menuTypes';
import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { forwardDeliveryLink, isDeliveryDeepLink } from '#/navigation/deepLinks/deliveryLinks';
import { getQuery, getQueryTexts, parseQueryString } from '#/navigation/deepLinks/linkQuery';
import { getActiveMenuItemsAdapter, isMenuLoading } from '#/orderState/activeMenu';
import { chooseTakeAway } from '#/orderState/activeOrderType';

export const singleProductPathMatch = /\w:\/\/menu\/product\/(\d+)/;

const PAUSE = 100;
/** For a menu that hasn't begun to load, as at launch, and for one that is on its way. */
const CHECKS = 20;
const MOST_CHECKS = 100;

/** The products of the menu, which may take a moment to load at launch. */
async function waitForMenu(check = 1): Promise<MenuProduct[] | undefined> {
  const products = getActiveMenuItemsAdapter();
  if (products || check >= (isMenuLoading() ? MOST_CHECKS : CHECKS)) return products;
  await delay(PAUSE);
  return waitForMenu(check + 1);
}

/** The product; null when the menu doesn't have it, undefined while there is no menu. */
async function getProductFromMenu(posItemId: string): Promise<MenuProduct | null | undefined> {
  const products = await waitForMenu();
  if (!products) return undefined;
  const isAsked = (product: MenuProduct) =>
    String(product.posItemId) === posItemId && Boolean(product.categoryId);
  return products.find(isAsked) ?? null;
}

/** The products with these ids that the menu has; without a menu, undefined for each of them. */
export async function getItemsForBasket(ids: unknown[]): Promise<(MenuProduct | undefined)[]> {
  const products = await Promise.all(ids.map((id) => getProductFromMenu(String(id))));
  return products.filter((product) => product !== null);
}

/** Whether the link fills the basket, which takes "add" as a whole word. */
function asksToAdd(link: string): boolean {
  const [path] = link.split('?');
  const query = [...getQueryTexts(getQuery(link))].flat();
  return [...path.split('/'), ...query].includes('add');
}

/** Replaces the basket's products with these, and leads to the basket. */
function handleAddProducts(link: string, products: (MenuProduct | undefined)[]): string | null {
  const lines = products.flatMap((product) => (product && toBasketLine(product)) ?? []);
  if (lines.length === 0) return null;

  resetBasketToDefault();
  chooseTakeAway();
  for (const { item, config } of lines) addItemToBasket(item, config);
  const query = getQuery(link);
  return `${APP_DEEP_LINK_PREFIX}menu/basket${query && `?${query}`}`;
}

async function openProducts(link: string, ids: unknown[]): Promise<string | null> {
  const products = await getItemsForBasket(ids);
  if (products.length === 0) return null;
  return asksToAdd(link) ? handleAddProducts(link, products) : link;
}

/** Handles a link that opens one product or adds it to the basket. */
export async function handleProductDeepLink(link: string): Promise<string | null> {
  if (isDeliveryDeepLink(link)) return forwardDeliveryLink(link);
  const opened = await openProducts(link, singleProductPathMatch.exec(link)?.slice(1) ?? []);
  if (opened || getActiveMenuItemsAdapter()) return opened;
  // Without a menu the basket can't be filled. The product's page first asks for a restaurant.
  return link.replace('/add', '');
}

/** Handles a link with a list of products, at most `ordering.maxQuantity` of them. */
export async function handleMultipleProductsDeepLink(link: string): Promise<string | null> {
  const { posItemIds = [] } = parseQueryString(getQuery(link));
  if (!Array.isArray(posItemIds)) throw new Error('The products of the link are no list');
  const most = convertSettingToNumber(EnvUtils.getEnvParam('ordering.maxQuantity'));
  return openProducts(link, posItemIds.slice(0, most));
}
