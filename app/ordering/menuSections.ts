import { getProductImagePath } from '#/core/assets/images';
import { isRecord } from '#/core/records/isRecord';
import { textOf } from '#/core/records/textOf';
import { localizeString } from '#/core/texts/localizeString';
import type { MenuId } from '#/menu/menuTypes';
import type { CategorySection, MenuDisplayItem } from '#/menu/V10Menu';
import type { PromotionItem } from '#/promotions/promotionTypes';

/** An offer or reward on the menu. Those for guests have only some of the fields. */
type PromotionRow = Partial<Omit<PromotionItem, 'posItemId' | 'detail'>> & {
  name: string;
  posItemId: string;
  isOffer: boolean;
  isReward: boolean;
  detail?: {
    /** A number. */
    displayPrice?: string | null;
    imagePath?: string;
  };
  productId?: MenuId;
  offerId?: MenuId;
  order?: number;
};

export type MenuRow = MenuDisplayItem | PromotionRow;

export type ShownSection = Omit<CategorySection, 'data'> & { data: MenuRow[] };

type Promotions = {
  isDelivery: boolean;
  offers: PromotionItem[];
  rewards: PromotionItem[];
  /** As marketing wrote them; shown where there are no offers. */
  loggedOutOffers: unknown[];
};

/** The category of offers and rewards, which no menu has. */
export const FAKE_CATEGORY_ID = 999999999;

export const isPromotionRow = (row: MenuRow): row is PromotionRow =>
  'isOffer' in row || 'isReward' in row;

function fitsOrder({ channels }: PromotionItem, isDelivery: boolean) {
  if (isDelivery) return channels.includes('All') || channels.includes('Delivery');
  return channels.length === 0 || channels.includes('All') || channels.includes('ClickAndCollect');
}

function withPicture<Row extends { image?: string }>(row: Row): Row {
  const { image } = row;
  // Marketing gives whole addresses.
  if (!image || /^https?:/.test(image)) return row;
  return { ...row, image: getProductImagePath(image) };
}

const toPromotionRow = (item: PromotionItem): PromotionRow =>
  withPicture({ ...item, posItemId: item.posItemId ?? '' });

const idOf = (value: unknown) => (typeof value === 'number' ? value : textOf(value));

/** What a guest gets to see of an offer; nothing when it can't be shown. */
function toLoggedOutOffer(entry: unknown): PromotionRow | [] {
  if (!isRecord(entry)) return [];
  const name = textOf(entry.name);
  const posItemId = idOf(entry.posItemId);
  if (!name || posItemId === undefined) return [];

  const { displayPrice } = isRecord(entry.detail) ? entry.detail : {};
  return withPicture({
    name,
    posItemId: String(posItemId),
    description: textOf(entry.description),
    image: textOf(entry.image),
    isOffer: entry.isReward !== true,
    isReward: entry.isReward === true,
    isInMenu: entry.isInMenu === true,
    detail: { displayPrice: idOf(displayPrice)?.toString() },
    productId: idOf(entry.productId),
    offerId: idOf(entry.offerId),
    order: typeof entry.order === 'number' ? entry.order : undefined,
  });
}

/** The sections of a menu, offers and rewards first; free products are listed only among those. */
export function buildMenuSections(
  menu: CategorySection[] | undefined,
  { isDelivery, offers, rewards, loggedOutOffers }: Promotions,
): ShownSection[] {
  if (!menu) return [];

  const free = localizeString('global.free', {}, 'uppercase');
  const sections = menu.map((section) => ({
    ...section,
    data: section.data.filter(({ price }) => price !== free),
  }));

  const promotions = [
    ...(offers.length > 0
      ? offers.filter((offer) => offer.isInMenu && fitsOrder(offer, isDelivery)).map(toPromotionRow)
      : loggedOutOffers.flatMap(toLoggedOutOffer)),
    ...rewards.filter(({ isInMenu }) => isInMenu).map(toPromotionRow),
  ];
  if (promotions.length === 0) return sections;

  const title = localizeString('rewards.offersAndRewardsCategoryTitle');
  const description = localizeString('rewards.offersAndRewardsCategoryDescription');
  return [
    { categoryId: FAKE_CATEGORY_ID, name: title, title, description, data: promotions },
    ...sections,
  ];
}
