export type DiscountType =
  'BLUELIGHT' | 'STAFF' | 'STUDENT' | 'DEFENCE' | 'CELEBRITY' | 'BUYXGETY' | 'SHIPPING';

export type DiscountStatus = 'ACTIVE' | 'INACTIVE' | 'REDEEMED' | 'EXPIRED';

export type DiscountCondition = {
  type: string;
  operator: string;
  value?: number;
  list?: string[];
  categories?: { primaryItemCategories: number[]; associatedItemCategories: number[] };
  itemReplacements?: { fullPriceItemId: string; discountItemId: string }[];
  discountTypes?: DiscountType[];
};

export type DiscountRule = {
  id: string;
  name: string;
  subName: string;
  description: string;
  discountType: DiscountType;
  discountMode: 'PERCENTAGE' | 'FIXED';
  value: number;
  status: DiscountStatus;
  /** In seconds, as all times of these services. */
  createdDate: number;
  startDate: number;
  expiryDate: number;
  countryCode: string;
  market: string;
  posItemId: string;
  posPromoId: string;
  productId: string;
  usageLimit: number;
  usageLimitPerTransaction: number;
  useFrequency: string;
  conditions: DiscountCondition[];
};

/** A member's own discount, such as a staff card. */
export type DiscountInstance = {
  instanceCreatedDate: number;
  countryCode: string;
  customerDiscountStatus: DiscountStatus;
  externalUserId: string;
  discountType: DiscountType;
  discountId: string;
  surname: string;
  hasCustomerUsedDiscountToday: boolean;
};

export function createDiscountRules(): DiscountRule[] {
  return [];
}

export function createDiscountInstances(): DiscountInstance[] {
  return [];
}
