import type { MenuFile } from '#/menu/menuTypes';
import type { ModeType } from '#/restaurants/orderTypes';

export type SampleMenu = { lastModified: Date; file: MenuFile };

/** The menu files by the restaurant's refid and the order mode. */
export function createMenus(refids: string[]): Record<string, Record<ModeType, SampleMenu>> {
  const menu = (): SampleMenu => ({
    lastModified: new Date(),
    file: { categories: [], items: [] },
  });
  return Object.fromEntries(
    refids.map((refid) => [refid, { ClickAndCollect: menu(), Delivery: menu() }]),
  );
}
