import type { DiscountInstance, DiscountRule } from '#/discounts/discountTypes';

const HOUR = 60 * 60;
const nowInSeconds = () => Math.floor(Date.now() / 1000);

const mock_generateDiscount = (overrides: Partial<DiscountRule> = {}): DiscountRule => ({
  id: 'mockDiscount_123',
  name: 'Mock Example Discount',
  discountType: 'BLUELIGHT',
  discountMode: 'PERCENTAGE',
  startDate: nowInSeconds() - HOUR,
  expiryDate: nowInSeconds() + HOUR,
  value: 10,
  ...overrides,
});

const mock_generateDiscountRule = (overrides: Partial<DiscountRule> = {}): DiscountRule => ({
  id: 'KIDSMEAL-TEST',
  name: 'Kids meal test',
  discountType: 'BUYXGETY',
  discountMode: 'FIXED',
  countryCode: 'GB',
  status: 'ACTIVE',
  startDate: nowInSeconds() - HOUR,
  expiryDate: nowInSeconds() + HOUR,
  usageLimit: 2,
  usageLimitPerTransaction: 1,
  useFrequency: '1d',
  value: 1,
  conditions: [
    {
      type: 'BUYXGETY',
      operator: 'IN',
      categories: {
        primaryItemCategories: [10000, 10001],
        associatedItemCategories: [20001],
      },
    },
  ],
  ...overrides,
});

const mock_generateBaseDiscountInstance = (
  overrides: Partial<DiscountInstance> = {},
): DiscountInstance => ({
  countryCode: 'GB',
  discountType: 'BLUELIGHT',
  discountId: 'test_discountId',
  surname: 'Sample',
  ...overrides,
});

const mock_generateDiscountInstance = (
  overrides: Partial<DiscountInstance> = {},
): DiscountInstance => ({
  ...mock_generateBaseDiscountInstance(),
  customerDiscountStatus: 'ACTIVE',
  hasCustomerUsedDiscountToday: false,
  externalUserId: 'test_externalUserId',
  discountDetails: mock_generateDiscount(),
  ...overrides,
});

/** Sample records for tests. */
export const mockDiscountInstance = {
  mock_generateDiscount,
  mock_generateDiscountRule,
  mock_generateBaseDiscountInstance,
  mock_generateDiscountInstance,
};
