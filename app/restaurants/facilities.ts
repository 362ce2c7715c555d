import type { MaybeRestaurant, RestaurantRecord } from '#/restaurants/restaurantTypes';

const facilities = {
  'Free Wifi': { icon: 'wifi', description: 'Free Wifi' },
  'Disability Access': { icon: 'disabilityAccess', description: 'Disability Access' },
  '100% Halal Certified': { icon: 'halal', description: '100% Halal Certified' },
  'Drive Thru': { icon: 'driveThru', description: 'Drive Thru' },
  'Baby Changing Room': { icon: 'babyChanging', description: 'Baby Changing Room' },
  "Quillon's Club": { icon: 'quillonsClub', description: "Quillon's Club" },
  'Food Court': { icon: 'foodcourt', description: 'Food Court' },
  Express: { icon: 'express', description: 'Express' },
  Parking: { icon: 'parking', description: 'Parking' },
  Kiosk: { icon: 'kiosk', description: 'Kiosk' },
  Restaurant: { icon: 'restaurant', description: 'Restaurant' },
  Delivery: { icon: 'delivery', description: 'Delivery' },
  'Mobile Ordering': { icon: 'collect', description: 'Mobile Ordering' },
  'EAT OUT TO HELP OUT': { icon: 'specialEvent', description: 'Eat out to help out' },
  Vegan: { icon: 'vegan', description: 'Vegan' },
  Unknown: { icon: 'placeholder', description: 'Missing facility' },
} as const;

/** What a facility is shown as: an icon of the kit and its words. */
export type FacilityInfo = {
  icon: (typeof facilities)[keyof typeof facilities]['icon'];
  description: string;
};

const facilitiesByName = new Map<string | undefined, FacilityInfo>(Object.entries(facilities));

export const facilityArray: FacilityInfo[] = Object.values(facilities);

/** The facility of the name that restaurant records carry. */
export function mapFacility(name: string | undefined): FacilityInfo | undefined {
  return facilitiesByName.get(name);
}

/** The known facilities of a list of names. */
export function mapFacilities(names: (string | undefined)[]): FacilityInfo[] {
  return names.map(mapFacility).filter((facility) => facility !== undefined);
}

/** The restaurants that have every one of the selected facilities. */
export function filterByFacility<Restaurant extends Pick<RestaurantRecord, 'facilities'>>(
  selected: string[],
  restaurants: Restaurant[],
): Restaurant[] {
  return restaurants.filter((restaurant) => {
    const descriptions = (restaurant.facilities ?? []).map(({ description }) => description);
    return selected.every((description) => descriptions.includes(description));
  });
}

/** Those of the named facilities that a restaurant has. */
export function findFacilityOnRestaurant(
  restaurant: MaybeRestaurant,
  ...names: string[]
): FacilityInfo[] | undefined {
  // Records of the delivery service, which alone have a quote, know a facility only by its name.
  const key = restaurant?.deliveryQuote ? 'name' : 'description';
  const own = restaurant?.facilities?.map((facility) => facility[key]);
  return own && mapFacilities(own.filter((name) => name !== undefined && names.includes(name)));
}
