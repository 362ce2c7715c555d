import type {
  KeyedBasketItem,
  BasketPromotion,
  DiscountResult,
  PromotionMeta,
} from '#/basket/basketTypes';
import { getCategoryId } from '#/basket/lines/basketLines';
import { PromotionsError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { roundMoney } from '#/core/market/roundMoney';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import type {
  DiscountConditionType,
  DiscountId,
  DiscountInstance,
  DiscountRule,
} from '#/discounts/discountTypes';

/** The lines with what the promotions take off them, and how each promotion went. */
type BasketAdjustment = { basketItems: KeyedBasketItem[]; promotions: BasketPromotion[] };

type PromotionDetails = {
  discountedItems: KeyedBasketItem[];
  qualifyingItems: KeyedBasketItem[];
  promotion: BasketPromotion;
};

/** Works out anew what the buy-X-get-Y promotions among `rules` take off each line. */
export function applyPromotions(
  rules: DiscountRule[],
  lines: KeyedBasketItem[],
  basketDiscounts: DiscountInstance[],
  refused: DiscountResult[] = [],
): BasketAdjustment {
  const undiscounted = lines.map((line) => withPromotion(line, undefined));
  return rules
    .filter(({ discountType }) => discountType === 'BUYXGETY')
    .reduce<BasketAdjustment>(
      (result, rule) => applyPromotion(rule, result, basketDiscounts, refused),
      { basketItems: undiscounted, promotions: [] },
    );
}

/** Applies one more promotion; where several discount the basket, the last one holds. */
export function applyPromotion(
  rule: DiscountRule,
  result: BasketAdjustment,
  basketDiscounts: DiscountInstance[],
  refused?: DiscountResult[],
): BasketAdjustment {
  const details = getBasketPromotionDetails(rule, result.basketItems, basketDiscounts, refused);
  if (!details) return result;

  const discounted = new Map(
    details.discountedItems.map((line) => [line.basketItemKey, line.promotionMeta]),
  );
  return {
    basketItems: result.basketItems.map((line) =>
      withPromotion(line, discounted.get(line.basketItemKey)),
    ),
    promotions: [...result.promotions, details.promotion],
  };
}

function withPromotion(
  line: KeyedBasketItem,
  promotionMeta: PromotionMeta | undefined,
): KeyedBasketItem {
  const { promotionMeta: _, ...rest } = line;
  return promotionMeta ? { ...rest, promotionMeta } : rest;
}

/** What a promotion does to the basket; nothing when the basket doesn't hold what it is about. */
export function getBasketPromotionDetails(
  rule: DiscountRule,
  lines: KeyedBasketItem[],
  basketDiscounts: DiscountInstance[],
  refused: DiscountResult[] = [],
): PromotionDetails | undefined {
  const { usageLimitPerTransaction: limit, value } = rule;
  const { primaryItemCategories, associatedItemCategories } =
    rule.conditions?.[0]?.categories ?? {};
  if (!primaryItemCategories || !associatedItemCategories || !limit || !value) return undefined;

  const primaryLines = linesInCategories(lines, primaryItemCategories);
  const associatedLines = linesInCategories(lines, associatedItemCategories);
  if (primaryLines.length === 0 || associatedLines.length === 0) return undefined;

  const units = Math.min(limit, getTotalQuantityOfBasketDisplayItemsList(primaryLines));
  const discountedItems = discountUnits(rule, associatedLines, units);
  const refusal = refused.find(({ discountId }) => discountId === rule.id);
  const conflicts = refusal
    ? [localizeString(errorKeyOf(refusal.translationKey, 'basket.DEFAULT'))]
    : getErrors(rule, lines, basketDiscounts);
  const errors = discountedItems.length > 0 ? conflicts : [];
  const isApplied = discountedItems.length > 0 && errors.length === 0;
  return {
    discountedItems: isApplied ? discountedItems : [],
    qualifyingItems: isApplied ? primaryLines : [],
    promotion: { promotion: rule, isApplied, errors },
  };
}

function linesInCategories(lines: KeyedBasketItem[], categories: DiscountId[]): KeyedBasketItem[] {
  return lines.filter((line) => {
    const category = getCategoryId(line);
    return category !== undefined && categories.includes(category);
  });
}

/** The first `units` of the lines brought down to the rule's price; other lines are left out. */
function discountUnits(
  rule: DiscountRule,
  lines: KeyedBasketItem[],
  units: number,
): KeyedBasketItem[] {
  const discounted: KeyedBasketItem[] = [];
  let unitsLeft = units;
  for (const line of lines) {
    if (unitsLeft === 0) break;
    const { price, quantity } = line.config;
    const listPrice = line.item.getDefaultListPrice(1);
    // The rule's price would make a free reward dearer.
    if (!listPrice || roundMoney(listPrice) < rule.value) continue;

    const discountedQuantity = Math.min(quantity, unitsLeft);
    unitsLeft -= discountedQuantity;
    const promotionMeta: PromotionMeta = {
      discountedQuantity,
      discountedItemPrice: getDiscountedItemPrice(price, listPrice, rule.value),
      discountedPrice: getTotalDiscountedPrice(
        price,
        quantity,
        discountedQuantity,
        listPrice,
        rule.value,
      ),
      substitutePosItemId: findSubstitute(rule, line.item.posItemId),
    };
    discounted.push({ ...line, promotionMeta });
  }
  return discounted;
}

const getReplacements = (rule: DiscountRule) =>
  findCondition(rule, 'BUYXGETY')?.itemReplacements ?? [];

function findSubstitute(rule: DiscountRule, posItemId: number): DiscountId | undefined {
  return getReplacements(rule).find(({ fullPriceItemId }) => fullPriceItemId === String(posItemId))
    ?.discountItemId;
}

/** The `posItemId` at full price of a product that a promotion orders under another. */
export function findFullPriceItemId(
  rule: DiscountRule,
  substitutePosItemId: DiscountId,
): string | undefined {
  return getReplacements(rule).find(
    ({ discountItemId }) => String(discountItemId) === String(substitutePosItemId),
  )?.fullPriceItemId;
}

function findCondition(rule: DiscountRule, type: DiscountConditionType) {
  return rule.conditions?.find((condition) => condition.type === type);
}

/** Why the promotion can't be had together with the rest of the basket. */
function getErrors(
  rule: DiscountRule,
  lines: KeyedBasketItem[],
  basketDiscounts: DiscountInstance[],
): string[] {
  const excluded = rule.conditions?.find(
    ({ type, operator }) => type === 'PRODUCT_IDS' && operator === 'NOT_IN',
  );
  return [
    getExcludedItemsError(lines, excluded?.list ?? [], rule),
    getMemberDiscountError(basketDiscounts, rule),
  ].filter((error) => error !== undefined);
}

/** Names the first excluded product of the basket; the text is empty when it has no name. */
export function getExcludedItemsError(
  lines: KeyedBasketItem[],
  excludedPosItemIds: DiscountId[],
  rule: DiscountRule,
): string | undefined {
  const line = lines.find(({ item }) => excludedPosItemIds.includes(String(item.posItemId)));
  if (!line) return undefined;
  if (line.item.name) return generateDiscountValidationError(rule, 'PRODUCT_IDS', line.item.name);

  logError(
    `Excluded item did not have a name: ${JSON.stringify(line, null, 2)}`,
    PromotionsError.ExcludedItemError,
  );
  return '';
}

function getMemberDiscountError(
  basketDiscounts: DiscountInstance[],
  rule: DiscountRule,
): string | undefined {
  const excludedTypes = findCondition(rule, 'DISCOUNT_TYPES')?.discountTypes;
  const discount = basketDiscounts.find(({ discountType }) =>
    excludedTypes?.includes(discountType),
  );
  return (
    discount &&
    generateDiscountValidationError(rule, 'DISCOUNT_TYPES', discount.discountDetails?.name)
  );
}

export function generateDiscountValidationError(
  rule: DiscountRule,
  conditionType: DiscountConditionType,
  itemName: string | undefined,
): string {
  return localizeString(`basket.discountConditionError_${conditionType}`, {
    discountName: rule.name,
    itemName,
  });
}

export function getTotalQuantityOfBasketDisplayItemsList(lines: KeyedBasketItem[]): number {
  return lines.reduce((sum, { config }) => sum + config.quantity, 0);
}

/**
 * The price of one unit whose list price is brought down; added modifiers keep theirs. It is never
 * below 0, even for a unit that costs less than listed.
 */
export function getDiscountedItemPrice(
  itemPrice: number,
  defaultListPrice: number,
  discountedToPrice: number,
): number {
  return Math.max(0, itemPrice - defaultListPrice + discountedToPrice);
}

/** The price of the whole line, with some units discounted. */
export function getTotalDiscountedPrice(
  itemPrice: number,
  quantity: number,
  discountedQuantity: number,
  defaultListPrice: number,
  discountedToPrice: number,
): number {
  const saving = Math.min(itemPrice, defaultListPrice - discountedToPrice);
  return roundMoney(itemPrice * quantity - saving * discountedQuantity);
}
