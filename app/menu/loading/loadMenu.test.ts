import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { largeItems } from '#/core/platform/storage/largeItems';
import { LoadMenu, getMenuLastModifiedDate } from '#/menu/loading/loadMenu';
import { mapCacheUtil } from '#/menu/loading/menuCache';
import { timeFormat } from '#/menu/menuTimes';

import { openServices } from '../../../jest/openServices';
import { wifiLogInPage } from '../../../sandbox/control';
import type { Fault } from '../../../sandbox/control';

const MENUS = '/dev/menus';
const METADATA = '/dev/api/v3/restaurants/R101/menu';

const sandbox = openServices();

beforeEach(() => largeItems.removeItem('@menus'));
afterEach(() => jest.restoreAllMocks());

const load = (refid = 'R101', { cache = true, host = `${sandbox.origin}${MENUS}` } = {}) =>
  new LoadMenu(refid, 'ClickAndCollect', 'TakeAway', cache, host).load();

const sampleMenu = () => sandbox.control.world().menus.R101!.ClickAndCollect;

/** A component whose only choice has this price, or none. */
const withChoice = (price: { price?: string }) => ({
  componentItemGroups: [{ componentItems: [price.price ? { prices: [price] } : {}] }],
});

const downloads = () => sandbox.control.requests(MENUS).filter(({ method }) => method === 'GET');

async function cachedKeys() {
  const pairs: [string, unknown][] = JSON.parse((await largeItems.getItem('@menus')) ?? '[]');
  return pairs.map(([key]) => key);
}

test('a menu comes with the dates of its file and of the host', async () => {
  const headers = {
    'Last-Modified': 'Mon, 12 Jan 2026 05:00:00 GMT',
    Date: 'Tue, 13 Jan 2026 12:00:00 GMT',
  };
  sandbox.control.addFault({ path: MENUS, method: 'HEAD', answer: { headers } });

  expect(await load()).toEqual({
    ...sampleMenu().file,
    menu: {
      channel: 'ClickAndCollect',
      lastModifiedDate: '2026-01-12T05:00:00.000Z',
      menuUrl: `${sandbox.origin}${MENUS}/R101-ClickAndCollect.json`,
    },
    lastFetched: { server: new Date(headers.Date), client: expect.any(Date) },
  });
});

test.each<[string, Omit<Fault, 'path'>, string]>([
  ['no network', { drop: 'request' }, 'fetch failed'],
  [
    'an error record',
    { method: 'GET', answer: { status: 500, body: { message: '500.error' } } },
    'Failed to fetch menu: HTTP status: 500',
  ],
  ["a Wi-Fi's log-in page", { answer: wifiLogInPage, times: 2 }, 'not valid JSON'],
  [
    'a date that is none',
    { method: 'HEAD', answer: { headers: { 'Last-Modified': 'soon' } } },
    'Invalid time value',
  ],
])('%s is no menu, and none is cached', async (_, fault, message) => {
  sandbox.control.addFault({ path: MENUS, ...fault });
  await expect(load()).rejects.toThrow(message);
  expect(await cachedKeys()).toEqual([]);
});

test.each<[string, (burger: Record<string, unknown>) => unknown]>([
  ['null', () => null],
  ['no price for a choice', (meal) => ({ ...meal, mealComponents: [withChoice({})] })],
  ['a choice for "1,50"', (meal) => ({ ...meal, mealComponents: [withChoice({ price: '1,50' })] })],
  ['no schedules', (burger) => ({ ...burger, disruptiveValue: {} })],
  ['no weekdays', (burger) => ({ ...burger, disruptiveValue: { schedules: [{}] } })],
])('a product with %s hides none of the others', async (_, damage) => {
  const { items, ...file } = sampleMenu().file;
  const answer = (wrong: unknown[]) =>
    sandbox.control.addFault({
      path: MENUS,
      method: 'GET',
      answer: { body: { ...file, items: wrong } },
    });
  const [first, ...others] = items;

  answer([damage(first), ...others]);
  expect((await load()).items).toEqual(others);
  await largeItems.removeItem('@menus');
  answer([damage(first)]);
  await expect(load()).rejects.toThrow('no product');
});

test('without a menu host nothing is asked', async () => {
  await expect(load('R101', { host: '' })).rejects.toThrow('Missing baseMenuURL');
  expect(sandbox.control.requests()).toEqual([]);
});

test('a stalled connection ends the load', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  sandbox.control.addFault({ path: MENUS, delay: 500 });
  const failure = expect(load()).rejects.toThrow('No answer');
  while (sandbox.control.requests(MENUS).length === 0) await new Promise(setImmediate);
  jest.advanceTimersByTime(30_000);
  await failure;
  jest.useRealTimers();
});

test("a link's refid can't lead to another file", async () => {
  await expect(load('../api/ping?')).rejects.toThrow('404');
  expect(downloads().map(({ path }) => path)).toEqual([
    `${MENUS}/..%2Fapi%2Fping%3F-ClickAndCollect.json`,
  ]);
});

/** Renames the first such field of the stored menus. */
async function loseField(name: string) {
  const record = await largeItems.getItem('@menus');
  await largeItems.setItem('@menus', String(record).replace(`"${name}":`, '"old":'));
}

test.each<[string, () => unknown, number]>([
  ['its file is unchanged', () => {}, 0],
  ['its file is newer', () => (sampleMenu().lastModified = new Date('2026-02-01')), 1],
  [
    'only the menu host knows of a newer file',
    () =>
      sandbox.control.addFault({
        path: MENUS,
        method: 'HEAD',
        answer: { headers: { 'Last-Modified': 'Sun, 01 Feb 2026 05:00:00 GMT' } },
      }),
    1,
  ],
  [
    'the API fails',
    () => sandbox.control.addFault({ path: METADATA, answer: { status: 500, body: {} } }),
    1,
  ],
  ['it was stored without its products', () => loseField('items'), 1],
  ['one of its products is broken', () => loseField('posItemId'), 1],
  ['the record is broken', () => largeItems.setItem('@menus', '[["R101'), 1],
  [
    'the storage is full',
    () => jest.spyOn(largeItems, 'setItem').mockRejectedValue(new Error('Storage is full')),
    0,
  ],
])('a cached menu when %s', async (_, change, expected) => {
  await load();
  const before = downloads().length;
  await change();

  const { items } = await load();

  expect(items).toEqual(sampleMenu().file.items);
  expect(downloads().length - before).toBe(expected);
  expect(await cachedKeys()).toEqual(['R101-ClickAndCollect-TakeAway']);
});

test('a cached menu of several megabytes is read back', async () => {
  const { items, ...file } = sampleMenu().file;
  const body = { ...file, items: [{ ...items[0], description: 'Crispy. '.repeat(400_000) }] };
  sandbox.control.addFault({ path: MENUS, method: 'GET', answer: { body } });
  await load();
  expect((await load()).items).toEqual(body.items);
  expect(downloads()).toHaveLength(1);
});

test('a full cache gives up its oldest menu, and keeps the rest when one is renewed', async () => {
  const menus = await mapCacheUtil('@menus', 4);
  ['a', 'b', 'c', 'd', 'a', 'e'].forEach((key) => menus.setItem(key, {}));
  await menus.setCache();
  expect(await cachedKeys()).toEqual(['c', 'd', 'a', 'e']);
});

describe('in a full storage', () => {
  const full = new Error('Storage is full');

  test('the newest menu takes the place of all others', async () => {
    await load('R102');
    jest.spyOn(largeItems, 'setItem').mockRejectedValueOnce(full);
    await load('R101');
    expect(await cachedKeys()).toEqual(['R101-ClickAndCollect-TakeAway']);
  });

  test('a menu that fits nowhere is still shown', async () => {
    jest.spyOn(largeItems, 'setItem').mockRejectedValue(full);
    sdkCalls.length = 0;
    expect((await load()).items).toEqual(sampleMenu().file.items);
    expect(JSON.stringify(sdkCalls)).toContain(
      'Menu Cache error - cache.error Storage is full refId: R101, modeType: ClickAndCollect',
    );
  });
});

test('an error status has no date to compare', async () => {
  const url = `${sandbox.origin}${MENUS}/R101-ClickAndCollect.json`;
  expect(await getMenuLastModifiedDate(url)).toBe(sampleMenu().lastModified.toUTCString());
  sandbox.control.addFault({ path: MENUS, answer: { status: 503 } });
  await expect(getMenuLastModifiedDate(url)).rejects.toThrow('HTTP status: 503');
});

test.each([
  [5, '00:05'],
  [45, '00:45'],
  [930, '09:30'],
  [1230, '12:30'],
])('the time of day %d', (value, text) => {
  expect(timeFormat(value)).toBe(text);
});
