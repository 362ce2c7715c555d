import type { MenuFile } from '#/menu/menuTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { buildMenu } from './menu/buildMenu';

export type SampleMenu = { lastModified: Date; file: MenuFile };

/** Always the same, so that a restart of the sandbox doesn't make stored menus old. */
const lastModified = '2026-01-12T05:00:00.000Z';

/** What these restaurants don't sell, by refid. */
const notSoldAt: Record<string, string[]> = { R102: ['1003', '1503', '1103'], R999: ['1777'] };

/** The menu files by the restaurant's refid and the order mode. */
export const createMenus = (refids: string[]): Record<string, Record<ModeType, SampleMenu>> =>
  whenRead(refids, (refid) =>
    whenRead(['ClickAndCollect', 'Delivery'], (mode) => menu(refid, mode)),
  );

/**
 * A record of values that are made when they are first read: each test begins with a new world,
 * and needs one or two of its forty menus.
 */
function whenRead<Key extends string, Value>(keys: Key[], make: (key: Key) => Value) {
  const record = {} as Record<Key, Value>;
  for (const key of keys) {
    const set = (value: Value) =>
      Object.defineProperty(record, key, { value, writable: true, enumerable: true });
    const get = () => set(make(key))[key];
    Object.defineProperty(record, key, { get, set, enumerable: true, configurable: true });
  }
  return record;
}

function menu(refid: string, mode: ModeType): SampleMenu {
  const { items, ...rest } = buildMenu(mode);
  const missing = notSoldAt[refid] ?? [];
  return {
    lastModified: new Date(lastModified),
    file: structuredClone({
      ...rest,
      items: items.filter(({ posItemId }) => !missing.includes(posItemId)),
    }),
  };
}
