type SidebarRecord = { active: 0 | 1 };

type SidebarAction = { type: string; index: number };

/** Holds the sidebar's items; "SET_ACTIVE" makes one of them active. */
export function SidebarReducer<Item extends SidebarRecord>(
  items: Item[],
  { type, index }: SidebarAction,
): Item[] {
  if (type !== 'SET_ACTIVE') return items;
  return items.map((item, place) => ({ ...item, active: place === index ? 1 : 0 }));
}
