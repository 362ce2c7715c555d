import type { Picture } from '#/core/platform/views/pictures';
import { isRecord } from '#/core/records/isRecord';
import { toBadge, toText } from '#/screens/home/cards/cardValues';
import type { CardBadge } from '#/screens/home/cards/cardValues';
import type { FontWeight } from '#/ui-kit/theme/theme';

export type SliderItem = {
  title?: string;
  /** A second line, such as the day on which an offer ends. */
  text?: string;
  textColor?: string;
  textWeight?: FontWeight;
  /** A third line, with an icon. */
  subtext?: string;
  subtextColor?: string;
  icon?: string;
  iconColor?: string;
  /** The picture's address, or a picture of the app. */
  image: string | Picture;
  badge?: CardBadge;
  /** On a card of a menu category: the category's name. */
  extras?: { id?: string };
  /** This and the fields below are only for what a press does. */
  productId?: string | null;
  offerName?: string;
  offerId?: string;
  rewardName?: string;
  rewardId?: string;
};

/** The nearest weight that the app's fonts have, for one in words or numbers. */
function toWeight(value: unknown): FontWeight | undefined {
  if (value === 'bold' || value === 'medium') return value;
  const weight = Number(value);
  if (weight >= 600) return 'bold';
  return weight >= 500 ? 'medium' : undefined;
}

function readItem(entry: unknown): SliderItem[] {
  const image = isRecord(entry) && toText(entry.image);
  if (!isRecord(entry) || !image) return [];
  return [
    {
      image,
      title: toText(entry.title),
      text: toText(entry.text),
      textColor: toText(entry.textColor),
      textWeight: toWeight(entry.textWeight),
      subtext: toText(entry.subtext),
      subtextColor: toText(entry.subtextColor),
      icon: toText(entry.icon),
      iconColor: toText(entry.iconColor),
      badge: toBadge(entry.badge),
      extras: { id: isRecord(entry.extras) ? toText(entry.extras.id) : undefined },
      productId: toText(entry.productId),
      offerName: toText(entry.offerName),
      offerId: toText(entry.offerId),
    },
  ];
}

/** The cards of a marketing list; an entry without a picture is none. */
export const readSliderItems = (entries: unknown[]) => entries.flatMap(readItem);
