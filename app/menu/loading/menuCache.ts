import { EnvUtils } from '#/core/config/EnvUtils';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { largeItems } from '#/core/platform/storage/largeItems';
import { isRecord } from '#/core/records/isRecord';
import { isApiFailure } from '#/core/rest/ApiResult';
import { apiV3, restGet } from '#/core/rest/restRequest';
import type { MenuMetadata, RestaurantMenu } from '#/menu/menuTypes';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';

export type CachedMenu = Omit<RestaurantMenu, 'lastFetched'>;

type MenuKey = { restaurantId: string; modeType: ModeType; serviceType: ServiceType };

const STORAGE_KEY = '@menus';
const CAPACITY = 4;

async function readMap(storageKey: string): Promise<Map<string, unknown>> {
  try {
    return new Map(JSON.parse((await largeItems.getItem(storageKey)) ?? '[]'));
  } catch (error) {
    logError(error, MenuError.MenuCacheError);
    await largeItems.removeItem(storageKey);
    return new Map();
  }
}

/** A stored map of a few entries, oldest first. Only `setCache` writes it back. */
export async function mapCacheUtil(storageKey: string, capacity: number) {
  const map = await readMap(storageKey);
  const write = () => largeItems.setItem(storageKey, JSON.stringify([...map]));

  return {
    hasItem: (key: string) => map.has(key),
    getItem: (key: string) => map.get(key),
    deleteItem: (key: string) => map.delete(key),
    isNewest: (key: string) => [...map.keys()].at(-1) === key,

    /** Makes this entry the newest; the oldest gives way to a new one. */
    setItem(key: string, entry: unknown) {
      map.delete(key);
      for (const oldest of map.keys()) {
        if (map.size < capacity) break;
        map.delete(oldest);
      }
      map.set(key, entry);
    },

    /** In a full storage only the given entry is kept. */
    async setCache(key?: string, entry?: unknown) {
      try {
        await write();
      } catch {
        map.clear();
        if (key !== undefined) map.set(key, entry);
        await write();
      }
    },
  };
}

/** What the REST API knows of a menu file; nothing after a failure. */
export async function getMenuUrl(
  restaurantId: string,
  modeType: ModeType,
  serviceType: ServiceType,
): Promise<MenuMetadata | undefined> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.restaurantMenu', {
    restaurantId,
    modeType,
    serviceType,
  });
  const answer = await restGet<MenuMetadata>(path, apiV3());
  if (!isApiFailure(answer)) return answer;
  logError(
    `Error fetching menu url - restaurantId: ${restaurantId}`,
    MenuError.MenuUrlFetchRequestFail,
  );
  return undefined;
}

const keyOf = ({ restaurantId, modeType, serviceType }: MenuKey) =>
  [restaurantId, modeType, serviceType].join('-');

const isValidMenu = (menu: unknown): menu is MenuMetadata =>
  isRecord(menu) &&
  [menu.channel, menu.lastModifiedDate, menu.menuUrl].every((text) => typeof text === 'string');

const isValidCache = (entry: unknown): entry is CachedMenu =>
  isRecord(entry) &&
  isValidMenu(entry.menu) &&
  Array.isArray(entry.categories) &&
  Array.isArray(entry.items);

/** The last downloaded menus, for when the store keeps only one of them. */
export const MenuCache = {
  /** The stored menu if the REST API still gives its file the same date; false otherwise. */
  async get(
    restaurantId: string,
    modeType: ModeType,
    serviceType: ServiceType,
  ): Promise<CachedMenu | false> {
    const key = keyOf({ restaurantId, modeType, serviceType });
    const menus = await mapCacheUtil(STORAGE_KEY, CAPACITY);
    if (!menus.hasItem(key)) return false;

    const entry = menus.getItem(key);
    const metadata = await getMenuUrl(restaurantId, modeType, serviceType);
    const isCurrent =
      isValidCache(entry) && entry.menu.lastModifiedDate === metadata?.lastModifiedDate;
    // Most starts ask for the newest menu again, and writing all menus back takes long.
    if (isCurrent && menus.isNewest(key)) return entry;

    if (isCurrent) menus.setItem(key, entry);
    else menus.deleteItem(key);
    await menus.setCache();
    return isCurrent && entry;
  },

  async set(menuKey: MenuKey, entry: CachedMenu): Promise<true> {
    const key = keyOf(menuKey);
    const menus = await mapCacheUtil(STORAGE_KEY, CAPACITY);
    menus.setItem(key, entry);
    await menus.setCache(key, entry);
    return true;
  },
};
