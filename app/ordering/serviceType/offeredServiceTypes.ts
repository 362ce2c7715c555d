import { localizeString } from '#/core/texts/localizeString';
import { SERVICE_TYPE_OPTIONS } from '#/ordering/serviceType/serviceTypeOptions';
import type { ServiceTypeOption } from '#/ordering/serviceType/serviceTypeOptions';
import { createOpeningHours, getCollectServiceTypes } from '#/restaurants/hours/restaurantHours';
import type { MaybeRestaurant, OpeningHoursRow } from '#/restaurants/restaurantTypes';

/** A service type with its texts translated and its hours. */
export type OfferedServiceType = ServiceTypeOption & OpeningHoursRow & { available: boolean };

/** Sorts by names, which come in lower case; options without a name in the list come last. */
export function sortServiceTypes<Option extends { typeKey: string }>(
  options: Option[],
  order: string[],
): Option[] {
  const names = order.map((name) => name.trim());
  const rank = ({ typeKey }: Option) => {
    const position = names.lastIndexOf(typeKey.toLowerCase());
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
  const hours = new Map(createOpeningHours(restaurant, now).map((row) => [row.type, row]));
  const collectTypes = getCollectServiceTypes(restaurant);

  const offered = SERVICE_TYPE_OPTIONS.flatMap((option) => {
    const row = hours.get(option.hoursKey);
    const available = collectTypes.includes(option.typeKey);
    // Table service has the same hours as eating in, so hours alone don't prove that it is offered.
    const isMissing = option.typeKey === 'TableService' && !available;
    if (!row || row.invalid || isMissing) return [];
    const label = localizeString(option.label);
    return [
      { ...option, ...row, available, label, description: localizeString(option.description) },
    ];
  });
  return sortServiceTypes(offered, order);
}

/** The aggregators that take orders for a restaurant. */
export function getDeliveryPartners(restaurant: MaybeRestaurant): ServiceTypeOption[] {
  const modes = restaurant?.orderModes ?? [];
  return SERVICE_TYPE_OPTIONS.filter(
    ({ aggregatorName, typeKey }) =>
      aggregatorName && modes.some(({ modeType }) => modeType === typeKey),
  );
}
