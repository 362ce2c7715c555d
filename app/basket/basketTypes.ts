import type { DiscountInstance, DiscountRule } from '#/discounts/discountTypes';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';
import type { MenuItem } from '#/menu/product/MenuItem';
import type { ServiceType } from '#/orderState/orderTypes';

/** Units of an add-on by the key of the line that they belong to. */
export type UnitsByParent = Record<string, number>;

/** A product in the basket, with its `MenuItem`'s methods. An add-on's `parentId` is a line key. */
export type BasketMenuItem = MenuItem & {
  /** The category from which it was added, for products that have none of their own. */
  permutedCategoryId?: number;
  /** Only on an add-on; the quantity of its line is their sum. */
  parent?: UnitsByParent;
  /** Choices that the menu no longer has, on a line whose product can still be had otherwise. */
  lostChoices?: string[];
};

/** What a promotion takes off a line. */
export type PromotionMeta = {
  /** Price of the whole line. */
  discountedPrice: number;
  discountedQuantity: number;
  /** Price of one discounted unit, not rounded. */
  discountedItemPrice: number;
  /** `posItemId` under which the discounted units are ordered. */
  substitutePosItemId?: string | number;
};

export type BasketItemEntry = {
  item: BasketMenuItem;
  config: BasketItemConfig;
  promotionMeta?: PromotionMeta;
  basketItemKey?: string;
};

/** A line with its key, as every reader outside the basket's state gets it. */
export type KeyedBasketItem = BasketItemEntry & { basketItemKey: string };

/** Lines by `posItemId`, then by line key; both in the order in which they are shown. */
export type BasketItems = Map<number, Map<string, BasketItemEntry>>;

/** One promotion as it went at the last pass over the basket. */
export type BasketPromotion = { promotion: DiscountRule; isApplied: boolean; errors: string[] };

/** How the basket service judged one discount. */
export type DiscountResult = {
  discountId: string;
  id?: string;
  isValid?: boolean;
  translationKey: string;
};

export type BasketConfig = {
  minDeliveryAmount: number;
  /** For both maximums 0 means none. */
  maxDeliveryAmount: number;
  minCollectAmount: number;
  maxCollectAmount: number;
  deliveryThershold: number;
  deliveryFeeLow: Record<string, unknown>;
  deliveryFeeHigh: Record<string, unknown>;
  deliveryFreeThreshold: number | null;
  bagTaxPosItemIds: number[];
  /** -1 means none. */
  foundationPosItemId: number;
  maxQuantity: number;
  /** A symbol such as "£". */
  currency: string;
};

export type BasketInitialisationState = 'uninitialised' | 'initialising' | 'initialised';

export type BasketState = {
  items: BasketItems;
  config: BasketConfig;
  serviceType?: ServiceType;
  initialisationState: BasketInitialisationState;
  discounts: DiscountInstance[];
  validationErrors: DiscountResult[];
  promotions: BasketPromotion[];
  /** The buy-X-get-Y promotion that every change of the basket goes by, wherever it comes from. */
  activePromotion?: DiscountRule;
  /** Promotions that the basket service refuses for this basket, whatever it holds. */
  refusedPromotions: DiscountResult[];
};
