import { EnvUtils } from '#/core/config/EnvUtils';
import { MenuError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import { MenuCache } from '#/menu/loading/menuCache';
import type { CachedMenu } from '#/menu/loading/menuCache';
import { readMenuFile } from '#/menu/loading/readMenuFile';
import { dateEqual } from '#/menu/menuTimes';
import type { LastFetched, MenuFile, MenuMetadata, RestaurantMenu } from '#/menu/menuTypes';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';

/** As long as a request of the REST API may take; a load can hold up the first screen. */
const TIME_OUT = 30_000;

const menuFileName = (refid: string, modeType: ModeType) =>
  `${encodeURIComponent(refid)}-${encodeURIComponent(modeType)}.json`;

/** Where a restaurant's menu lies. Throws without a host, since a browser would ask its own. */
function menuFileUrl(baseUrl: string | null, refid: string, modeType: ModeType): string {
  if (!baseUrl) throw new Error('Missing baseMenuURL');
  return `${baseUrl}/${menuFileName(refid, modeType)}`;
}

/** Whether a menu is that of a restaurant and order mode, whichever host it came from. */
export function isMenuOf(
  menu: Partial<RestaurantMenu>,
  refid: string,
  modeType: ModeType,
): menu is RestaurantMenu {
  return menu.menu?.menuUrl.endsWith(`/${menuFileName(refid, modeType)}`) ?? false;
}

/** Sends a request and reads its answer, both within the time limit. */
async function request<Answer>(
  method: 'HEAD' | 'GET',
  url: string,
  read: (answer: Response) => Answer | Promise<Answer>,
): Promise<Answer> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(new Error(`No answer to ${url}`)), TIME_OUT);
  try {
    return await read(await fetch(url, { method, signal: controller.signal }));
  } finally {
    clearTimeout(timer);
  }
}

/** The "Last-Modified" header of a menu file, if it has one. */
export async function getMenuLastModifiedDate(url: string): Promise<string | undefined> {
  const { ok, status, headers } = await request('HEAD', url, (answer) => answer);
  if (!ok) throw new Error(`Failed to fetch menu last-modified date. HTTP status: ${status}`);
  return headers.get('Last-Modified') ?? undefined;
}

/** When a restaurant's menu was last changed; an invalid date if its host doesn't tell. */
export async function getMenuFileDate(modeType: ModeType, refid: string): Promise<Date> {
  const url = menuFileUrl(EnvUtils.getEnvParam('baseMenuURL'), refid, modeType);
  return new Date((await getMenuLastModifiedDate(url)) ?? NaN);
}

/** The menu files that weren't there when they were last asked for. */
const missingFiles = new Set<string>();

/** Whether a restaurant has no menu for an order mode, as its host has told. */
export const isMenuMissing = (refid: string, modeType: ModeType) =>
  missingFiles.has(menuFileUrl(EnvUtils.getEnvParam('baseMenuURL'), refid, modeType));

/** Downloads a menu file. */
async function downloadMenuFile(url: string): Promise<MenuFile> {
  const file = await request<unknown>('GET', url, (answer) => {
    if (answer.status === 404) missingFiles.add(url);
    else missingFiles.delete(url);
    if (!answer.ok) throw new Error(`Failed to fetch menu: HTTP status: ${answer.status}`);
    return answer.json();
  });
  return readMenuFile(file);
}

/** Browsers hide the host's clock unless the host lets them read it; the phone's counts then. */
function readLastFetched(headers: Headers): LastFetched {
  const client = new Date();
  const server = new Date(headers.get('Date') ?? client);
  return { server, client };
}

/** Loads the menu of one restaurant and order mode. */
export class LoadMenu {
  menu: RestaurantMenu | null = null;

  constructor(
    readonly restaurantId: string,
    readonly modeType: ModeType,
    readonly serviceType: ServiceType,
    readonly cache = true,
    readonly baseUrl: string | null = null,
  ) {}

  async getS3MenuHeaders(url: string): Promise<Headers> {
    return request('HEAD', url, ({ headers }) => headers);
  }

  async load(): Promise<RestaurantMenu> {
    const menuUrl = menuFileUrl(this.baseUrl, this.restaurantId, this.modeType);
    const headers = await this.getS3MenuHeaders(menuUrl);
    const lastFetched = readLastFetched(headers);
    const lastModifiedDate = new Date(headers.get('Last-Modified') ?? 0).toISOString();
    const metadata = { channel: this.modeType, lastModifiedDate, menuUrl };

    const menu = (await this.readCache(metadata)) || (await this.download(metadata));
    this.menu = { ...menu, lastFetched };
    return this.menu;
  }

  getCategories() {
    return this.menu?.categories;
  }

  getProducts() {
    return this.menu?.items;
  }

  getMeta() {
    return this.menu?.menu;
  }

  /** The cached menu if its file hasn't changed since. */
  private async readCache({ lastModifiedDate }: MenuMetadata): Promise<CachedMenu | false> {
    if (!this.cache) return false;
    try {
      const cached = await MenuCache.get(this.restaurantId, this.modeType, this.serviceType);
      if (!cached || !dateEqual(cached.menu.lastModifiedDate, lastModifiedDate)) return false;
      // An earlier version of the app stored menus unchecked; the file may have what is broken here.
      const menu = readMenuFile(cached);
      return menu.items.length === cached.items.length && { ...cached, ...menu };
    } catch (error) {
      this.logCacheError(error);
      return false;
    }
  }

  private async download(metadata: MenuMetadata): Promise<CachedMenu> {
    const menu = { ...(await downloadMenuFile(metadata.menuUrl)), menu: metadata };
    if (this.cache) await MenuCache.set(this, menu).catch((error) => this.logCacheError(error));
    return menu;
  }

  /** A cache that fails costs a download, never the menu. */
  private logCacheError(error: unknown) {
    const { message } = describeError(error);
    logError(
      `Menu Cache error - cache.error ${message} refId: ${this.restaurantId}, modeType: ${this.modeType}`,
      MenuError.MenuCacheError,
    );
  }
}

/** Loads a restaurant's menu. All service types have the same one. */
export function fetchMenu(
  modeType: ModeType,
  refid: string,
  usesCache: boolean,
): Promise<RestaurantMenu> {
  const baseUrl = EnvUtils.getEnvParam('baseMenuURL');
  return new LoadMenu(refid, modeType, SERVICE_TYPE.TAKEAWAY, usesCache, baseUrl).load();
}
