import type { ShownSection } from '#/ordering/menuSections';
import { useIncrementalRows } from '#/screens/menu/list/useIncrementalRows';

/** The first `count` rows of a menu. Whole categories keep their records, so aren't drawn anew. */
function takeRows(sections: ShownSection[], count: number): ShownSection[] {
  const taken: ShownSection[] = [];
  let left = count;
  for (const section of sections) {
    if (left <= 0) break;
    const { data } = section;
    taken.push(left < data.length ? { ...section, data: data.slice(0, left) } : section);
    left -= data.length;
  }
  return taken;
}

/** The menu as far as it is to be drawn by now. */
export function useIncrementalSections(sections: ShownSection[]): ShownSection[] {
  const arrived = useIncrementalRows(sections.reduce((sum, { data }) => sum + data.length, 0));
  return takeRows(sections, arrived);
}
