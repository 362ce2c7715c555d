import { isRecord } from '#/core/records/isRecord';
import type { MenuProduct } from '#/menu/menuTypes';
import { toBadge, toText } from '#/screens/home/cards/cardValues';
import type { CardBadge } from '#/screens/home/cards/cardValues';

/** A card of the hero carousel, which marketing fills. */
export type HeroCard = {
  image: string;
  /** Width to height. */
  imageAspectRatio: number;
  /** Offers have texts under their picture, and lead to the member's offers. */
  isOffer: boolean;
  /** For screen readers. */
  label?: string;
  title?: string;
  titleColor?: string;
  badge?: CardBadge;
  icon?: string;
  iconColor?: string;
  subText?: string;
  subtextColor?: string;
  extras: {
    /** The `posItemId` of a product on the menu. */
    id?: string;
    goToMenuCategory?: string;
    goToMenu?: unknown;
    goToOnSpecificOrderMode?: string;
  };
};

const DEFAULT_RATIO = 1.36;

function toRatio(value: unknown) {
  const ratio = Number(value);
  return Number.isFinite(ratio) && ratio > 0 ? ratio : DEFAULT_RATIO;
}

function readCard(entry: unknown, sold: ReadonlyMap<unknown, string>): HeroCard[] {
  if (!isRecord(entry) || !isRecord(entry.extras)) return [];
  const image = toText(entry.image);
  const { id, goToMenu } = entry.extras;
  const goToMenuCategory = toText(entry.extras.goToMenuCategory);
  // The card of a product that isn't sold leads nowhere, even if it also names a category.
  const leadsSomewhere = id ? sold.has(id) : goToMenuCategory || goToMenu;
  if (!image || !leadsSomewhere) return [];
  return [
    {
      image,
      imageAspectRatio: toRatio(entry.imageAspectRatio),
      isOffer: entry.cardDescription === 'offer',
      label: id ? sold.get(id) : goToMenuCategory,
      title: toText(entry.title),
      titleColor: toText(entry.titleColor),
      badge: toBadge(entry.badge),
      icon: toText(entry.icon),
      iconColor: toText(entry.iconColor),
      subText: toText(entry.subText),
      subtextColor: toText(entry.subtextColor),
      extras: {
        id: toText(id),
        goToMenuCategory,
        goToMenu,
        goToOnSpecificOrderMode: toText(entry.extras.goToOnSpecificOrderMode),
      },
    },
  ];
}

/** Marketing's cards, without those that lead nowhere on the current menu. */
export function readHeroCards(
  entries: unknown[],
  products: Pick<MenuProduct, 'posItemId' | 'name'>[],
): HeroCard[] {
  const sold = new Map<unknown, string>(products.map(({ posItemId, name }) => [posItemId, name]));
  return entries.flatMap((entry) => readCard(entry, sold));
}
