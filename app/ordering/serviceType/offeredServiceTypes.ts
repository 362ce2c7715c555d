import { localizeString } from '#/core/texts/localizeString';
import { serviceTypes } from '#/orderState/serviceTypes';
import { createOpeningHours, getCollectServiceTypes } from '#/restaurants/hours/restaurantHours';
import type { MaybeRestaurant, OpeningHoursRow } from '#/restaurants/restaurantTypes';

/** A service type with its texts translated and its hours. */
export type OfferedServiceType = OpeningHoursRow & {
  key: string;
  label: string;
  description: string;
  artwork: string;
  available: boolean;
};

/** Sorts by names, which come in lower case; options without a name in the list come last. */
export function sortServiceTypes<Option extends { key: string }>(
  options: Option[],
  order: string[],
): Option[] {
  const names = order.map((name) => name.trim());
  const rank = ({ key }: Option) => {
    const position = names.lastIndexOf(key.toLowerCase());
    return position < 0 ? names.length : position;
  };
  return [...options].sort((a, b) => rank(a) - rank(b));
}

/** The service types that a restaurant has hours for, also those in which it takes no orders. */
export function getOfferedServiceTypes(
  restaurant: MaybeRestaurant,
  order: string[],
  now: number,
): OfferedServiceType[] {
  const hours = new Map(createOpeningHours(restaurant, now).map((row) => [row.openingType, row]));
  const collectTypes = getCollectServiceTypes(restaurant);

  const offered = [...serviceTypes].flatMap(([key, { card, icon, openingType }]) => {
    const row = hours.get(openingType);
    if (!key || !card || !row || row.invalid) return [];
    const available = collectTypes.includes(key);
    // Table service has the same hours as eating in, so hours alone don't prove that it is offered.
    if (key === 'TableService' && !available) return [];
    const label = localizeString(card.label);
    const description = localizeString(card.description);
    return [{ ...row, key, icon, label, description, artwork: card.artwork, available }];
  });
  return sortServiceTypes(offered, order);
}
