/** An id that the menu host writes as digits or as a number. */
export type MenuId = string | number;

export type MenuFileCategory = {
  categoryId: number;
  /** Absent, null or 0 marks a top-level category. */
  parentCategoryId?: number | null;
  name: string;
  description?: string;
  imagePath?: string;
  order?: number;
};

export type Nutrition = {
  kJ: number;
  kcal: number;
  numberPerServing: number;
  posName: string;
  productId: MenuId;
};

export type MenuFileModifier = {
  modifierObjectKey: string;
  name: string;
  posItemId: MenuId;
  price: number | string;
  /** Above 0 marks an ingredient that the product comes with. */
  quantity: number;
};

export type MenuFileModifierGroup = {
  objectKey: string;
  modifierGroupObjectKey?: string;
  modifiers: MenuFileModifier[];
  minQuantity?: number;
  maxQuantity?: number;
  /** Only on groups copied from a meal's components, like `type`. */
  componentGroupKey?: string;
  type?: string;
};

export type MenuFileComponentItem = {
  singleItemObjectKey: string;
  levelId: number;
  prices: { upsellLevelId: number; price: number | string }[];
};

export type MenuFileMealComponent = {
  objectKey: string;
  name: string;
  componentItemGroups: { objectKey: string; componentItems: MenuFileComponentItem[] }[];
};

/** Clock times "HH:mm:ss" in the market's time zone. */
export type DisruptivePeriod = { start: string; end: string };

/** Weekdays count from 0, Sunday, to 6, Saturday. */
export type DisruptiveSchedule = { daysOfTheWeek: number[]; timings: DisruptivePeriod[] };

/** The rules of a disruptive item. */
export type DisruptiveValue = {
  schedules: DisruptiveSchedule[];
  limitedCustomisation?: boolean;
  maxQuantity?: number | string | null;
};

/** One product as the menu file writes it. */
export type MenuProduct = {
  name: string;
  description?: string;
  /** "Single" or "Meal"; any other has no price of its own. */
  type: string;
  objectKey: string;
  posItemId: string;
  posPromoId?: MenuId | null;
  productId?: MenuId;
  categoryId?: number;
  imagePath?: string;
  price?: number | string;
  levels?: { levelId: number; price: number | string }[];
  nutrition?: Nutrition;
  mealComponents?: MenuFileMealComponent[];
  modifierGroups?: MenuFileModifierGroup[];
  parentId?: MenuId | null;
  isInvalid?: boolean;
  disruptiveValue?: DisruptiveValue | null;
  drsPosItemId?: string;
};

export type TradeUpItem = { type: string; productId: number };

export type CategoryTradeUp = {
  categories: number[];
  tradeUpItems: TradeUpItem[];
  itemsToExclude?: number[];
};

export type ProductTradeUp = { products: number[]; tradeUpItems: TradeUpItem[] };

export type TradeUps = {
  categoryTradeups?: CategoryTradeUp[];
  productTradeups?: ProductTradeUp[];
};

export type MenuFile = {
  categories: MenuFileCategory[];
  items: MenuProduct[];
  tradeups?: TradeUps;
};

export type MenuMetadata = { channel: string; lastModifiedDate: string; menuUrl: string };

/** The menu host's and the device's time of one answer: dates in memory, ISO texts once stored. */
export type LastFetched = { server: Date | string; client: Date | string };

/** The menu of one restaurant and order mode as loaded, cached and stored. */
export type RestaurantMenu = MenuFile & { menu: MenuMetadata; lastFetched?: LastFetched };
