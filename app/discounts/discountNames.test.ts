import {
  filterNonVendorDiscounts,
  isDiscountEnabled,
  mergeDiscountRulesWithErrors,
} from '#/discounts/discountNames';
import { DiscountTypeEnum } from '#/discounts/discountTypes';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';

test('tells refused promotions from refused member discounts', () => {
  const rule = mockDiscountInstance.mock_generateDiscountRule;
  const rules = [rule({ id: 'KIDSMEAL' }), rule({ id: 'STAFF', discountType: 'STAFF' })];
  const errors = ['UNKNOWN', 'STAFF', 'KIDSMEAL'].map((id) => ({
    id,
    discountId: id,
    translationKey: 'discount.notValid',
  }));
  expect(filterNonVendorDiscounts(mergeDiscountRulesWithErrors(rules, errors))).toEqual([
    { rule: undefined, error: errors[0] },
    { rule: rules[0], error: errors[2] },
  ]);
});

test('only member discounts can be switched on, and only while the app takes any', () => {
  const flags = {
    enableDiscountsInApp: true,
    isBlueLightDiscountAvailable: true,
    isEmployeeDiscountAvailable: false,
    isDefenceDiscountAvailable: true,
    isStudentDiscountAvailable: true,
  };
  const types = Object.values(DiscountTypeEnum);
  const enabled = (config: typeof flags) => types.filter((type) => isDiscountEnabled(type, config));
  expect(enabled(flags)).toEqual(['BLUELIGHT', 'STUDENT', 'DEFENCE']);
  expect(enabled({ ...flags, enableDiscountsInApp: false })).toEqual([]);
});
