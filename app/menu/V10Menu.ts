import type {
  LastFetched,
  MenuFileCategory,
  MenuId,
  MenuMetadata,
  MenuProduct,
  TradeUps,
} from '#/menu/menuTypes';
import type { ModeType } from '#/orderState/orderTypes';

/** One row of the menu list. Only some menus add the data of the product's `MenuItem` to it. */
export type MenuDisplayItem = {
  key: string;
  posItemId: string;
  productId?: MenuId | null;
  name: string;
  description?: string;
  /** Ready to show. */
  price: string;
  productImage?: string;
  upsells: MenuProduct[];
};

export type CategorySection = MenuFileCategory & { title: string; data: MenuDisplayItem[] };

/** The menu as the screens read it; only `products` is always there. */
export type V10Menu = {
  products: MenuProduct[];
  menuData?: CategorySection[];
  uncategorisedItems?: MenuDisplayItem[];
  lastModifiedDate?: string;
  lastFetched?: LastFetched;
  modeType?: ModeType;
  tradeups?: TradeUps;
};

export type ActiveMenu = {
  sortedMenu: CategorySection[];
  items: MenuProduct[];
  uncategorisedItems: MenuDisplayItem[];
  tradeups: TradeUps;
  lastModifiedDate: string;
  lastFetched: LastFetched;
  menu: MenuMetadata;
  categories: MenuFileCategory[];
};

/** The upsells of a product or category, and the products that go without them, by `posItemId`. */
export type TradeUpGroup = { tradeUpItems: Set<number>; excludes: Set<number> };
