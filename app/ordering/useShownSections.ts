import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuSection } from '#/ordering/menuSections';
import { useIsTimeLimited } from '#/ordering/useIsTimeLimited';
import { useMenuData } from '#/ordering/useMenuData';

/** The menu without what is sold only at certain times while no basket with that can be paid. */
export function useShownSections(): MenuSection[] {
  const { enableDisruptiveItems } = useConfig();
  const isTimeLimited = useIsTimeLimited();
  const sections = useMenuData();

  if (enableDisruptiveItems) return sections;
  return sections.map((section) => ({
    ...section,
    data: section.data.filter((row) => !isTimeLimited(row)),
  }));
}
