import { useConfig } from '#/core/config/ConfigProvider';
import type { ShownSection } from '#/ordering/menuSections';
import { useIsDisruptive } from '#/ordering/useIsDisruptive';
import { useMenuData } from '#/ordering/useMenuData';

/** The menu, without disruptive items while the feature is off: such baskets can't be paid. */
export function useShownSections(): ShownSection[] {
  const { enableDisruptiveItems } = useConfig();
  const isDisruptive = useIsDisruptive();
  const sections = useMenuData();

  if (enableDisruptiveItems) return sections;
  return sections.map((section) => ({
    ...section,
    data: section.data.filter((row) => !isDisruptive(row)),
  }));
}
