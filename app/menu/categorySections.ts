import type { MenuFileCategory } from '#/menu/menuTypes';
import type { CategorySection } from '#/menu/V10Menu';

/** By category id. */
type CategorySections = Partial<Record<number, CategorySection>>;

type CategoryNode = { categoryId: number; children: CategoryNode[] };

/** A section without rows for each category. */
export function initializeCategories(categories: MenuFileCategory[]): CategorySections {
  return Object.fromEntries(
    categories.map((category) => [
      category.categoryId,
      { ...category, title: category.name, data: [] },
    ]),
  );
}

/** The ids of a tree of categories, each before those of its children. */
export function flattenCategories(nodes: CategoryNode[]): number[] {
  return nodes.flatMap(({ categoryId, children }) => [categoryId, ...flattenCategories(children)]);
}

/** The categories in the order of the menu, without those whose parent is missing. */
export function getCategoryOrder(categories: MenuFileCategory[]): number[] {
  const nodes = new Map<number, CategoryNode>();
  for (const { categoryId } of categories) nodes.set(categoryId, { categoryId, children: [] });

  const topLevel: CategoryNode[] = [];
  for (const { categoryId, parentCategoryId } of categories) {
    const siblings = parentCategoryId ? nodes.get(parentCategoryId)?.children : topLevel;
    const node = nodes.get(categoryId);
    if (node) siblings?.push(node);
  }
  return flattenCategories(topLevel);
}

/** The sections that have something to show. */
export function getMenuInCategoryOrder(
  categories: MenuFileCategory[],
  sections: CategorySections,
): CategorySection[] {
  return getCategoryOrder(categories).flatMap((categoryId) => {
    const section = sections[categoryId];
    return section && section.data.length > 0 ? section : [];
  });
}
