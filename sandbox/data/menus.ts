import type { MenuFile } from '#/menu/menuTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { buildMenu } from './menu/buildMenu';

export type SampleMenu = { lastModified: Date; file: MenuFile };

/** Always the same, so that a restart of the sandbox doesn't make stored menus old. */
const lastModified = '2026-01-12T05:00:00.000Z';

/** What these restaurants don't sell, by refid. */
const notSoldAt: Record<string, string[]> = { R102: ['1003', '1503', '1103'], R999: ['1777'] };

/** The menu files by the restaurant's refid and the order mode. */
export function createMenus(refids: string[]): Record<string, Record<ModeType, SampleMenu>> {
  return Object.fromEntries(
    refids.map((refid) => [
      refid,
      { ClickAndCollect: menu(refid, 'ClickAndCollect'), Delivery: menu(refid, 'Delivery') },
    ]),
  );
}

function menu(refid: string, mode: ModeType): SampleMenu {
  const { items, ...rest } = buildMenu(mode);
  const missing = notSoldAt[refid] ?? [];
  return {
    lastModified: new Date(lastModified),
    file: { ...rest, items: items.filter(({ posItemId }) => !missing.includes(posItemId)) },
  };
}
