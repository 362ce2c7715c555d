import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';
import type { MenuId, MenuProduct } from '#/menu/menuTypes';
import type {
  PastRewardItem,
  PastRewardRecord,
  PromotionItem,
  RewardRecord,
} from '#/promotions/promotionTypes';

type Id = MenuId | null | undefined;
type MenuIds = Pick<MenuProduct, 'posItemId' | 'productId'>;

/** For how many days a promotion is marked: after it came as new, before it ends as expiring. */
type MarkedDays = { isNew: number; isExpiring: number };

/** An offer or reward as it is shown today, with the menu as it is. */
export function toPromotionItem(
  record: RewardRecord,
  days: MarkedDays,
  menuItems: MenuIds[] | undefined,
  now?: number,
): PromotionItem {
  const isReward = record.type === 'Reward';
  const expiryDate = DateUtils.getEndOfDayUtcMs(record.expiryDate);
  return {
    id: record.promotionCode || record.rewardId,
    image: record.imagePath,
    posItemId: record.productId,
    isReward,
    isOffer: !isReward,
    isFree: Number(record.displayPrice ?? 0) === 0,
    name: record.name,
    isNew: getIsNew(record.createdDate * 1000, days.isNew, now),
    ...getExpirationDetail(expiryDate, days.isExpiring, now),
    expiryDate,
    createdDate: record.createdDate,
    detail: record,
    rewardId: record.rewardId,
    promotionCode: record.promotionCode,
    channels: record.channels ?? (record.channel ? [record.channel] : []),
    validations: record.validations,
    featured: record.featured,
    isShareable: isReward && !record.shared,
    isShared: record.shared,
    isInMenu: getIsInMenu(record.productId, record.cmsProductId, menuItems),
    sortOrder: record.sortOrder,
    description: record.description,
    promotionKey: record.promotionKey ?? '',
  };
}

export function toPastRewardItem(record: PastRewardRecord): PastRewardItem {
  const { name, status, promotionCode, lastUpdatedDate } = record;
  return {
    id: promotionCode || record.rewardId,
    name,
    dateText: DateUtils.formatDate(lastUpdatedDate * 1000, 'DD/MM/YYYY'),
    status,
    promotionCode,
    lastUpdatedDate,
  };
}

/** Whether the product is on the menu: by its content id if it has one, else by its `posItemId`. */
export function getIsInMenu(
  productId: Id,
  cmsProductId: Id,
  menuItems: MenuIds[] | undefined = [],
): boolean {
  if (cmsProductId) {
    return menuItems.some((item) => String(item.productId) === String(cmsProductId));
  }
  if (!productId) return false;
  return menuItems.some((item) => String(item.posItemId) === String(productId));
}

/** UTC days since the day of a time in milliseconds; days to come are negative. */
export function numberOfDaysFromToday(time: number, now?: number): number {
  return DateUtils.getDifferenceInDays(
    DateUtils.getStartOfDayUtcMs(now),
    DateUtils.getStartOfDayUtcMs(time),
  );
}

/** Whether something made at a time in milliseconds still counts as new. */
export function getIsNew(createdAt: number, newDays: number, now?: number): boolean {
  const age = numberOfDaysFromToday(createdAt, now);
  return 0 <= age && age <= newDays;
}

export function getExpirationDetail(expiryDate: number, expiringDays: number, now?: number) {
  const daysLeft = -numberOfDaysFromToday(expiryDate, now);
  const isExpiring = 0 <= daysLeft && daysLeft <= expiringDays;
  return { isExpiring, expirationText: getExpirationText(isExpiring, expiryDate, daysLeft) };
}

export function getExpirationText(
  isExpiring: boolean,
  expiryDate: number,
  daysUntilExpiry: number,
): string {
  if (!isExpiring) {
    return localizeString('loyalty.validUntil', {
      expiryDate: DateUtils.getEndOfDayUtcFormat(expiryDate),
    });
  }
  if (daysUntilExpiry === 0) return localizeString('loyalty.expiresToday');
  const text = localizeString('loyalty.expiresIn', { daysUntilExpiry });
  return daysUntilExpiry === 1 ? text : `${text}s`;
}

/** New ones first, the latest in front; then those that expire soonest. */
export function sortRewards(a: PromotionItem, b: PromotionItem): number {
  if (a.isNew !== b.isNew) return a.isNew ? -1 : 1;
  return a.isNew ? b.createdDate - a.createdDate : a.expiryDate - b.expiryDate;
}

/** By `sortOrder`; those without one (or 0) come last, the longest valid first. */
export function sortOffers(a: PromotionItem, b: PromotionItem): number {
  const placeOf = ({ sortOrder }: PromotionItem) => sortOrder || Number.MAX_SAFE_INTEGER;
  return placeOf(a) - placeOf(b) || b.expiryDate - a.expiryDate;
}
