import type { DiscountResult } from '#/basket/basketTypes';
import { linkNames } from '#/core/analytics/vocabularies';
import type { Config } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { vendorDiscounts } from '#/discounts/discountTypes';
import type { DiscountRule, DiscountType } from '#/discounts/discountTypes';

/**
 * Whether a member can apply a discount in the app itself, in the order in which they are shown.
 */
export const DiscountAvailableInApp: Readonly<Record<DiscountType, boolean>> = {
  BLUELIGHT: true,
  DEFENCE: true,
  STAFF: true,
  CELEBRITY: false,
  STUDENT: false,
  BUYXGETY: false,
  SHIPPING: false,
};

type DiscountFlags = Pick<
  Config,
  | 'enableDiscountsInApp'
  | 'isBlueLightDiscountAvailable'
  | 'isEmployeeDiscountAvailable'
  | 'isDefenceDiscountAvailable'
  | 'isStudentDiscountAvailable'
>;

export function isDiscountEnabled(type: DiscountType, config: DiscountFlags): boolean {
  if (!config.enableDiscountsInApp) return false;
  switch (type) {
    case 'BLUELIGHT':
      return config.isBlueLightDiscountAvailable;
    case 'STAFF':
      return config.isEmployeeDiscountAvailable;
    case 'DEFENCE':
      return config.isDefenceDiscountAvailable;
    case 'STUDENT':
      return config.isStudentDiscountAvailable;
    default:
      return false;
  }
}

/** The name that the customer knows a member discount by. */
export function getDiscountTranslationName(type: DiscountType): string {
  switch (type) {
    case 'BLUELIGHT':
      return localizeString('discounts.blueLightDiscountName');
    case 'STAFF':
      return localizeString('discounts.staffDiscountName');
    case 'DEFENCE':
      return localizeString('discounts.defenceDiscountName');
    default:
      return localizeString('discounts.studentDiscountName');
  }
}

/** What analytics calls the link that applies a discount. */
export function getDiscountLinkName(type: DiscountType) {
  switch (type) {
    case 'BLUELIGHT':
      return linkNames.applyBlueLightDiscount;
    case 'STAFF':
      return linkNames.applyStaffDiscount;
    case 'DEFENCE':
      return linkNames.applyDefenceDiscount;
    case 'CELEBRITY':
      return linkNames.applyCelebrityDiscount;
    default:
      return linkNames.applyStudentDiscount;
  }
}

/** A discount that the basket service refused, with its rule where the app knows it. */
type RuleErrorPair = { rule?: DiscountRule; error: DiscountResult };

export function mergeDiscountRulesWithErrors(
  rules: DiscountRule[],
  errors: DiscountResult[],
): RuleErrorPair[] {
  return errors.map((error) => ({ rule: rules.find(({ id }) => id === error.id), error }));
}

/** Leaves out the refusals of member discounts. */
export function filterNonVendorDiscounts(pairs: RuleErrorPair[]): RuleErrorPair[] {
  return pairs.filter(({ rule }) => !rule || !vendorDiscounts.includes(rule.discountType));
}
