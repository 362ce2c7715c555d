import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useNow } from '#/core/device/useNow';
import { useMember } from '#/core/member/MemberProvider';
import type { MemberProfile } from '#/core/member/memberTypes';
import { toServerTime } from '#/core/rest/serverTime';
import { DateUtils } from '#/core/time/DateUtils';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type {
  DiscountCondition,
  DiscountId,
  DiscountRule,
  DiscountType,
} from '#/discounts/discountTypes';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import type { ModeType } from '#/orderState/orderTypes';

const MINUTE = 60_000;

/** What is asked for; empty texts and 0 count as not given. */
export type RuleQuery = {
  /** The rule's id. */
  ruleName?: string;
  discountType?: DiscountType;
  /** Only rules that apply now, unless false. */
  activeOnly?: boolean;
  categoryId?: DiscountId;
  restaurantId?: DiscountId;
  /** Leaves out the rules that exclude the product. */
  posItemId?: DiscountId;
};

/** The customer's side of a rule's conditions. */
export type RuleContext = {
  countryCode?: unknown;
  modeType?: ModeType;
  profile?: MemberProfile;
};

/** The rule that applies; where several do, the last one that the service lists. */
export function matchDiscountRules(
  rules: DiscountRule[] | undefined,
  query: RuleQuery,
  context: RuleContext,
  phoneTime = Date.now(),
): DiscountRule | undefined {
  const { ruleName, discountType, activeOnly = true } = query;
  const now = toServerTime(phoneTime);
  return rules?.findLast(
    (rule) =>
      (!ruleName || rule.id === ruleName) &&
      (!discountType || rule.discountType === discountType) &&
      (!activeOnly || isActive(rule, now)) &&
      (rule.conditions ?? []).every((condition) => holds(condition, query, context)),
  );
}

function isActive({ startDate, expiryDate }: DiscountRule, now: number): boolean {
  return DateUtils.isBetweenTimeStamps(startDate * 1000, expiryDate * 1000, now);
}

/** Conditions on what the basket holds pass here: they are tested when a rule is applied to it. */
function holds(
  condition: DiscountCondition,
  { categoryId, restaurantId, posItemId }: RuleQuery,
  { countryCode, modeType, profile }: RuleContext,
): boolean {
  const { type, list } = condition;
  switch (type) {
    case 'RETURNING_CUSTOMERS':
      return hasOrderedThrough(condition.orderChannels, profile);
    case 'CHANNEL_TYPES':
      return Boolean(modeType && list?.includes(modeType));
    case 'BUYXGETY':
      return !categoryId || isAbout(condition, categoryId);
    case 'PRODUCT_IDS':
      return condition.operator !== 'NOT_IN' || !list?.includes(String(posItemId));
    case 'RESTAURANT_IDS':
      return !restaurantId || allowsRestaurant(condition, restaurantId);
    case 'RESTAURANT_COUNTRIES':
      return !countryCode || !list || list.some((code) => code === countryCode);
    default:
      return true;
  }
}

function hasOrderedThrough(
  channels: string[] | null | undefined,
  profile: MemberProfile | undefined,
): boolean {
  const history = profile?.orderChannelHistory;
  if (!history) return false;
  if (!channels) return true;
  return Object.entries(history).some(
    ([channel, orders]) => orders != null && channels.includes(channel),
  );
}

function isAbout({ categories }: DiscountCondition, categoryId: DiscountId): boolean {
  const { primaryItemCategories, associatedItemCategories } = categories ?? {};
  return [primaryItemCategories, associatedItemCategories].some((ids) => ids?.includes(categoryId));
}

function allowsRestaurant({ operator, list }: DiscountCondition, restaurantId: DiscountId) {
  if (!list) return true;
  if (operator === 'NOT_IN') return !list.includes(restaurantId);
  return operator !== 'IN' || list.includes(restaurantId);
}

/** Finds rules for this customer, country and order mode. */
export function useDiscountRules() {
  const { discountRules } = useDiscounts();
  const countryCode = useAppConfigurationStore(
    ({ appConfigurations }) => appConfigurations.countryCode,
  );
  const { profile } = useMember();
  const { modeType } = useOrderTypeAdapter();
  // Screens show a price by what is found, and promotions end with time.
  const now = useNow(MINUTE);
  return {
    /** A rule may depend on the order mode: the active one, unless `mode` names another. */
    matchDiscountRules: (query: RuleQuery, mode = modeType) =>
      matchDiscountRules(discountRules, query, { countryCode, modeType: mode, profile }, now),
  };
}
