import { secondsIn } from './dates';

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
  return [
    rule('STAFF', 'STAFF', 'Staff Discount', 25, 1),
    rule('BLUELIGHT', 'BLUELIGHT', 'Blue light discount', 10, 2),
    rule('DEFENCE', 'DEFENCE', 'Defence discount', 15, 3),
    rule('KIDSMEAL', 'BUYXGETY', 'Kids eat for £1', 1, 4, {
      discountMode: 'FIXED',
      usageLimit: 2,
      conditions: [
        {
          type: 'BUYXGETY',
          operator: 'IN',
          categories: { primaryItemCategories: [10, 11], associatedItemCategories: [20] },
          itemReplacements: [
            { fullPriceItemId: '2001', discountItemId: '2901' },
            { fullPriceItemId: '2002', discountItemId: '2902' },
          ],
        },
        { type: 'PRODUCT_IDS', operator: 'NOT_IN', list: ['1777'] },
        { type: 'DISCOUNT_TYPES', operator: 'NOT_IN', discountTypes: ['STAFF'] },
        { type: 'CHANNEL_TYPES', operator: 'IN', list: ['ClickAndCollect'] },
        { type: 'RESTAURANT_IDS', operator: 'NOT_IN', list: ['R999'] },
      ],
    }),
    rule('FREEDELIVERY', 'SHIPPING', 'Half price delivery', 50, 5, {
      posItemId: '7009',
      conditions: [
        { type: 'TOTAL', operator: 'GREATER_THAN', value: 20 },
        { type: 'CHANNEL_TYPES', operator: 'IN', list: ['Delivery'] },
      ],
    }),
  ];
}

export function createDiscountInstances(): DiscountInstance[] {
  return [
    {
      instanceCreatedDate: secondsIn(-10),
      countryCode: 'GB',
      customerDiscountStatus: 'ACTIVE',
      externalUserId: 'M1001',
      discountType: 'BLUELIGHT',
      discountId: 'BL12345',
      surname: 'Ashdown',
      hasCustomerUsedDiscountToday: false,
    },
  ];
}

/** `place` gives the rule `posItemId`s of its own. */
function rule(
  id: string,
  discountType: DiscountType,
  name: string,
  value: number,
  place: number,
  rest: Partial<DiscountRule> = {},
): DiscountRule {
  return {
    id,
    name,
    subName: '',
    description: '',
    discountType,
    discountMode: 'PERCENTAGE',
    value,
    status: 'ACTIVE',
    createdDate: secondsIn(-31),
    startDate: secondsIn(-30),
    expiryDate: secondsIn(60),
    countryCode: 'GB',
    market: 'UK',
    posItemId: `880${place}`,
    posPromoId: `60${place}`,
    productId: `890${place}`,
    usageLimit: 1,
    usageLimitPerTransaction: 1,
    useFrequency: '1d',
    conditions: [],
    ...rest,
  };
}
