export type SidebarRecord = { active: 0 | 1 };

export type SidebarAction = { type: string; index: number };

/** Keeps the list of menu items, of which "SET_ACTIVE" makes one the active one. */
export function SidebarReducer<Item extends SidebarRecord>(
  items: Item[],
  { type, index }: SidebarAction,
): Item[] {
  if (type !== 'SET_ACTIVE') return items;
  return items.map((item, place) => ({ ...item, active: place === index ? 1 : 0 }));
}
