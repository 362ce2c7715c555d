const names = <const Name extends string>(...entries: Name[]) =>
  Object.fromEntries(entries.map((name) => [name, name])) as { readonly [N in Name]: N };

export const DiscountTypeEnum = names(
  'BLUELIGHT',
  'STAFF',
  'STUDENT',
  'DEFENCE',
  'CELEBRITY',
  'BUYXGETY',
  'SHIPPING',
);
export type DiscountType = keyof typeof DiscountTypeEnum;

/** The discounts of a member, as opposed to promotions for everybody. */
export const vendorDiscounts: readonly DiscountType[] = [
  'BLUELIGHT',
  'STAFF',
  'STUDENT',
  'DEFENCE',
  'CELEBRITY',
];

export const CountryEnum = names('GB', 'IE');
export type Country = keyof typeof CountryEnum;

export const StatusTypeEnum = names('ACTIVE', 'INACTIVE', 'REDEEMED', 'EXPIRED');
export type StatusType = keyof typeof StatusTypeEnum;

export const DiscountModeEnum = names('PERCENTAGE', 'FIXED', 'SHIPPING');
type DiscountMode = keyof typeof DiscountModeEnum;

export const DiscountConditionTypeEnum = names(
  'PRODUCT_IDS',
  'PRODUCT_TYPES',
  'CHANNEL_TYPES',
  'TOTAL',
  'RESTAURANT_COUNTRIES',
  'BUYXGETY',
  'RETURNING_CUSTOMERS',
  'RESTAURANT_IDS',
  'DISCOUNT_TYPES',
);
export type DiscountConditionType = keyof typeof DiscountConditionTypeEnum;

export const DiscountConditionOperatorEnum = names(
  'NOT_IN',
  'IN',
  'GREATER_THAN_OR_EQUAL',
  'LESS_THAN_OR_EQUAL',
  'GREATER_THAN',
);
type DiscountConditionOperator = keyof typeof DiscountConditionOperatorEnum;

export type DiscountId = string | number;

export type DiscountCondition = {
  type: DiscountConditionType;
  operator?: DiscountConditionOperator | null;
  list?: DiscountId[] | null;
  value?: number | null;
  items?: { primaryItems?: DiscountId[]; associatedItems?: DiscountId[] } | null;
  categories?: {
    primaryItemCategories?: DiscountId[] | null;
    associatedItemCategories?: DiscountId[] | null;
  } | null;
  itemReplacements?: { fullPriceItemId: string; discountItemId: DiscountId }[] | null;
  orderChannels?: string[] | null;
  discountTypes?: DiscountType[] | null;
};

export type DiscountRule = {
  id: string;
  name: string;
  conditions?: DiscountCondition[] | null;
  discountMode: DiscountMode;
  discountType: DiscountType;
  /** Both in seconds. */
  startDate: number;
  expiryDate: number;
  countryCode?: string;
  createdDate?: DiscountId;
  description?: string;
  market?: string;
  posItemId?: string | null;
  posPromoId?: string | null;
  productId?: string | null;
  status?: StatusType;
  subName?: string;
  usageLimit?: number | null;
  usageLimitPerTransaction?: number | null;
  useFrequency?: string | null;
  /** A percentage, or the price to which one unit is brought down. */
  value: number;
};

/** A member's discount; a freshly added one brings only a short form of its rule. */
export type DiscountInstance = {
  instanceCreatedDate?: DiscountId;
  countryCode?: string;
  customerDiscountStatus?: StatusType;
  externalUserId?: string;
  discountType: DiscountType;
  discountId: string;
  surname?: string;
  hasCustomerUsedDiscountToday?: boolean;
  discountDetails?: DiscountRule | DiscountShortRule;
};

type DiscountShortRule = Pick<
  DiscountRule,
  'posPromoId' | 'posItemId' | 'productId' | 'name' | 'value'
> & { id?: string };
