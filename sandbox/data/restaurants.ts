/*
 * Builds the restaurants of the sandbox and, in a separate table, the terms on which some of them
 * deliver. Timetables for a whole week are made once when the module loads; small helpers then
 * expand short lists of opening types, service types and facility names into the entries of a
 * record, and defaults fill in the rest. Both tables are put together anew on each call, but the
 * hours of a single day are shared objects, so replace them rather than change them in place. Only
 * the refid links a restaurant to its terms.
 */
import type {
  DayHours,
  OpeningHoursEntry,
  RestaurantRecord,
  OpeningDay,
} from '#/restaurants/restaurantTypes';

/** On what terms a restaurant delivers; `failure` makes every quote fail with it. */
export type DeliveryTerms = {
  /**
   * Not spelt like the service types: the partner is 'Uber' where the mode is 'UberEats'.
   */
  partner: 'Uber' | 'Deliveroo';
  radiusInMetres: number;
  /**
   * The amount is in whole units of money with decimals, 2.99 and not 299.
   */
  fee: { amount: number; posItemId: string };
  /**
   * Both ends may be equal, as for R118 with 25 and 25, which leaves a single time instead of a
   * span.
   */
  minutes: { begin: number; end: number };
  failure?: { code: string; message: string };
  /** How long a quote holds. */
  quoteSeconds: number;
};

/**
 * Spelling differs from the service types below: 'Takeaway' here but 'TakeAway' there, 'Uber' but
 * 'UberEats', 'Justeat' but 'JustEat'. Comparing the two without a mapping misses these.
 */
type OpeningType =
  'Standard' | 'Collect' | 'Drivethru' | 'Takeaway' | 'Delivery' | 'Uber' | 'Deliveroo' | 'Justeat';

/**
 * The same five names, spelt alike, stand in serviceTypesDisplayOrder of the remote settings.
 */
type ServiceType = 'TakeAway' | 'DineIn' | 'TableService' | 'Drivethru' | 'Kerbside';

/** Orders that go out, by the chain itself or by a partner. */
type DeliveryMode = 'Delivery' | 'UberEats' | 'Deliveroo' | 'JustEat';

/**
 * Repeats DeliveryMode as values, because a type can't be consulted at run time. A mode added to
 * the type but not here would be labelled 'ClickAndCollect' by `modes`.
 */
const deliveryModes = ['Delivery', 'UberEats', 'Deliveroo', 'JustEat'];

/**
 * A Record over all days, so a timetable that lacks one doesn't compile.
 */
type Week = Record<OpeningDay, DayHours>;

/**
 * Times are hours times 100 plus minutes: 2359 is 23:59 and 1030 is 10:30. Subtracting them
 * doesn't give minutes, as 1100 - 1030 is 70 for half an hour.
 */
const allDay: DayHours = { open: 0, close: 2359 };
/** From midnight to midnight is no time at all. */
const never: DayHours = { open: 0, close: 0 };

const aroundTheClock = everyDay(allDay);
/**
 * Differs from the status 'unavailable': R105 is available but has no open hours, while R106 is
 * unavailable with hours around the clock.
 */
const shut = everyDay(never);
const daytime = everyDay({ open: 1030, close: 2200 });
/**
 * A close that is smaller than its open falls on the next day: Friday's 1030 to 200 ends at 02:00
 * on Saturday. The named days must follow the spread in order to replace those of `daytime`.
 */
const lateAtWeekends: Week = {
  ...daytime,
  friday: { open: 1030, close: 200 },
  saturday: { open: 1030, close: 200 },
  sunday: { open: 1100, close: 2130 },
};
/**
 * At 01:00 on Saturday this is still open through Friday's entry, although Saturday's own entry
 * has no open time. Whoever reads it has to look at the day before as well.
 */
const fridayNight: Week = { ...shut, friday: { open: 1800, close: 200 } };

/** Each restaurant shows another case that the app has to handle. */
export function createRestaurants(): RestaurantRecord[] {
  // Refids must stay unique, and the restaurants with the mode 'Delivery' are the ones that have
  // an entry in createDeliveryTerms; R112 goes out only through partner modes and has none. Among
  // the special cases, R104 opens on one night, R107 has no 'Standard' hours, R108 has null for
  // judopayid, and the postcode of R111 is the text 'NULL', not a null.
  return [
    restaurant('R101', 'High Street', {
      street: '1 High Street',
      city: 'Swansea',
      postalcode: 'SA1 1AA',
      geolocation: { latitude: 51.6214, longitude: -3.9436 },
      hours: hours(aroundTheClock, 'Standard', 'Collect', 'Delivery', 'Uber'),
      orderModes: modes('TakeAway', 'DineIn', 'TableService', 'Delivery'),
      facilities: facilities('Free Wifi', 'Disability Access', 'Baby Changing Room', 'Parking'),
    }),
    restaurant('R102', 'Marina Quay', {
      street: '14 Lock Keeper Row',
      city: 'Swansea',
      postalcode: 'SA1 3QQ',
      geolocation: { latitude: 51.6157, longitude: -3.9349 },
      hours: hours(lateAtWeekends, 'Standard', 'Collect', 'Delivery', 'Deliveroo', 'Justeat'),
      orderModes: modes('TakeAway', 'DineIn', 'Delivery'),
      facilities: facilities('Free Wifi', 'Vegan', 'Kiosk'),
    }),
    restaurant('R103', 'Cross Lanes', {
      street: 'Unit 3, Cross Lanes Retail Park',
      city: 'Cardiff',
      postalcode: 'CF11 8ZZ',
      geolocation: { latitude: 51.4667, longitude: -3.2071 },
      hours: [...hours(daytime, 'Standard', 'Collect'), ...hours(aroundTheClock, 'Drivethru')],
      orderModes: modes('TakeAway', 'DineIn', 'Drivethru'),
      facilities: facilities('Drive Thru', 'Parking', 'Mobile Ordering'),
    }),
    restaurant('R104', 'Tannery Row', {
      street: '27 Tannery Row',
      city: 'Leeds',
      postalcode: 'LS1 9ZZ',
      geolocation: { latitude: 53.7965, longitude: -1.5478 },
      hours: hours(fridayNight, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Restaurant'),
    }),
    restaurant('R105', 'Pier Kiosk', {
      street: 'North Pier',
      city: 'Blackpool',
      postalcode: 'FY1 9ZZ',
      geolocation: { latitude: 53.8199, longitude: -3.0567 },
      hours: hours(shut, 'Standard', 'Collect'),
      orderModes: modes('TakeAway'),
      facilities: facilities('Express'),
    }),
    restaurant('R106', 'Temple Arches', {
      status: 'unavailable',
      street: '8 Temple Arches',
      city: 'Bristol',
      postalcode: 'BS1 9ZZ',
      geolocation: { latitude: 51.4505, longitude: -2.5832 },
      hours: hours(aroundTheClock, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Free Wifi', 'Food Court'),
    }),
    restaurant('R107', 'Leith Kitchen', {
      street: '52 Salter Close',
      city: 'Edinburgh',
      postalcode: 'EH6 9ZZ',
      geolocation: { latitude: 55.9757, longitude: -3.1707 },
      hours: hours(aroundTheClock, 'Delivery', 'Uber', 'Deliveroo'),
      orderModes: modes('Delivery'),
      facilities: facilities('Delivery', '100% Halal Certified'),
    }),
    restaurant('R108', 'Canal Basin', {
      judopayid: null,
      street: '5 Gas Lamp Walk',
      city: 'Birmingham',
      postalcode: 'B1 9ZZ',
      geolocation: { latitude: 52.4784, longitude: -1.9106 },
      hours: hours(daytime, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('100% Halal Certified', 'Free Wifi'),
    }),
    restaurant('R109', 'Kelvin Gate', {
      street: '110 Kelvin Gate',
      city: 'Glasgow',
      postalcode: 'G3 9ZZ',
      geolocation: { latitude: 55.8666, longitude: -4.2826 },
      hours: hours(daytime, 'Standard', 'Collect', 'Takeaway'),
      orderModes: modes('TakeAway', 'TableService', 'Kerbside'),
      facilities: facilities('Parking', "Quillon's Club", 'Disability Access'),
    }),
    restaurant('R110', 'Liffey Corner', {
      countryCode: 'IE',
      street: '3 Weaver Lane',
      city: 'Dublin',
      postalcode: 'D02 ZZ99',
      geolocation: { latitude: 53.3441, longitude: -6.2675 },
      hours: hours(aroundTheClock, 'Standard', 'Collect', 'Delivery', 'Justeat'),
      orderModes: modes('TakeAway', 'DineIn', 'Delivery'),
      facilities: facilities('Free Wifi', 'Vegan'),
    }),
    restaurant('R111', 'Shandon Steps', {
      countryCode: 'IE',
      street: '19 Butter Steps',
      city: 'Cork',
      postalcode: 'NULL',
      geolocation: { latitude: 51.9031, longitude: -8.4764 },
      hours: hours(lateAtWeekends, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Free Wifi', 'Kiosk'),
    }),
    restaurant('R112', 'Lantern Market', {
      street: '2 Lantern Market',
      city: 'London',
      postalcode: 'SE1 9ZZ',
      geolocation: { latitude: 51.5045, longitude: -0.0865 },
      hours: hours(lateAtWeekends, 'Standard', 'Collect', 'Uber', 'Deliveroo', 'Justeat'),
      orderModes: modes('TakeAway', 'TableService', 'UberEats', 'Deliveroo', 'JustEat'),
      facilities: facilities('Food Court', 'Kiosk', 'Mobile Ordering'),
    }),
    restaurant('R113', "Cutler's Yard", {
      street: "9 Cutler's Yard",
      city: 'London',
      postalcode: 'W1D 9ZZ',
      geolocation: { latitude: 51.5148, longitude: -0.1334 },
      hours: hours(aroundTheClock, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Free Wifi', '100% Halal Certified'),
    }),
    restaurant('R114', 'Basin Street', {
      street: '40 Basin Street',
      city: 'London',
      postalcode: 'NW1 9ZZ',
      geolocation: { latitude: 51.5391, longitude: -0.1426 },
      hours: hours(aroundTheClock, 'Standard', 'Collect', 'Drivethru'),
      orderModes: modes('TakeAway', 'Drivethru'),
      facilities: facilities('Drive Thru', 'Parking'),
    }),
    restaurant('R115', 'Windrush Arcade', {
      street: '6 Windrush Arcade',
      city: 'London',
      postalcode: 'SW9 9ZZ',
      geolocation: { latitude: 51.4613, longitude: -0.1156 },
      hours: hours(shut, 'Standard', 'Collect'),
      orderModes: modes('TakeAway'),
      facilities: facilities('Free Wifi'),
    }),
    restaurant('R116', 'Marsh Lane', {
      street: '118 Marsh Lane',
      city: 'London',
      postalcode: 'E9 9ZZ',
      geolocation: { latitude: 51.5541, longitude: -0.0521 },
      hours: hours(aroundTheClock, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Free Wifi', 'Drive Thru', 'Parking'),
    }),
    restaurant('R117', 'Alexandra Gate', {
      street: '2 Alexandra Gate',
      city: 'London',
      postalcode: 'N8 9ZZ',
      geolocation: { latitude: 51.5906, longitude: -0.1033 },
      hours: hours(aroundTheClock, 'Standard', 'Collect'),
      orderModes: modes('TakeAway'),
      facilities: facilities('Kiosk'),
    }),
    restaurant('R118', 'Uplands Rise', {
      street: '31 Uplands Rise',
      city: 'Swansea',
      postalcode: 'SA2 0ZZ',
      geolocation: { latitude: 51.6189, longitude: -3.9664 },
      hours: hours(aroundTheClock, 'Standard', 'Collect', 'Delivery'),
      orderModes: modes('TakeAway', 'Delivery'),
      facilities: facilities('100% Halal Certified'),
    }),
    restaurant('R999', 'Seafront', {
      street: '77 Seafront Parade',
      city: 'Brighton',
      postalcode: 'BN1 9ZZ',
      geolocation: { latitude: 50.8203, longitude: -0.1502 },
      hours: hours(aroundTheClock, 'Standard', 'Collect'),
      orderModes: modes('TakeAway', 'DineIn'),
      facilities: facilities('Restaurant', 'Baby Changing Room'),
    }),
  ];
}

/** Terms of the restaurants that deliver, by refid. */
export function createDeliveryTerms(): Record<string, DeliveryTerms> {
  const near = { amount: 2.99, posItemId: '7001' };
  const far = { amount: 3.99, posItemId: '7002' };
  // Partner, fee and minutes are left out, so each entry has to give its own.
  const usual = { radiusInMetres: 5000, quoteSeconds: 600 };
  // Overrides come after the spread: R118 gets a radius of 1500 instead of 5000 and keeps the 600
  // seconds. Looking up a refid without terms, such as R103, gives undefined, which the Record
  // type doesn't show by itself.
  return {
    R101: { ...usual, partner: 'Uber', fee: near, minutes: { begin: 20, end: 35 } },
    R102: {
      ...usual,
      partner: 'Deliveroo',
      fee: far,
      minutes: { begin: 30, end: 45 },
      failure: { code: 'NO_DRIVER', message: 'No driver is free near this restaurant' },
    },
    R107: { ...usual, partner: 'Deliveroo', fee: far, minutes: { begin: 25, end: 40 } },
    R110: { ...usual, partner: 'Uber', fee: near, minutes: { begin: 20, end: 35 } },
    R118: {
      ...usual,
      partner: 'Deliveroo',
      radiusInMetres: 1500,
      fee: near,
      minutes: { begin: 25, end: 25 },
    },
  };
}

/**
 * The type of `rest` first drops the four fields that are passed separately or have a default,
 * then allows them again as optional, so a caller may still set the status or the country.
 */
function restaurant(
  refid: string,
  name: string,
  rest: Omit<RestaurantRecord, 'refid' | 'name' | 'status' | 'countryCode'> &
    Partial<RestaurantRecord>,
): RestaurantRecord {
  // `rest` comes last so that it beats the defaults, even with null: R108 ends up without a
  // judopayid. Otherwise R101 gets '100000101' and the storeid 'S101', both derived from its
  // refid.
  return {
    refid,
    name,
    status: 'available',
    countryCode: 'GB',
    judopayid: refid.replace('R', '100000'),
    storeid: refid.replace('R', 'S'),
    ...rest,
  };
}

/**
 * All seven days refer to the same object, so a change to one in place would show on every day.
 */
function everyDay(day: DayHours): Week {
  return {
    sunday: day,
    monday: day,
    tuesday: day,
    wednesday: day,
    thursday: day,
    friday: day,
    saturday: day,
  };
}

/**
 * Numbering starts at '1' in each call. R103 joins two calls, so its 'Drivethru' entry has groupId
 * '1' just like 'Standard'; a groupId alone doesn't identify an entry.
 */
function hours(week: Week, ...types: OpeningType[]): OpeningHoursEntry[] {
  return types.map((type, index) => ({ type, groupId: String(index + 1), ...week }));
}

/**
 * Gives 'TakeAway' the modeType 'ClickAndCollect', while 'Delivery' serves as both its modeType
 * and its serviceType.
 */
function modes(...serviceTypes: (ServiceType | DeliveryMode)[]) {
  return serviceTypes.map((serviceType) => ({
    modeType: deliveryModes.includes(serviceType) ? serviceType : 'ClickAndCollect',
    serviceType,
  }));
}

/** Drawn by scripts/writePictures.ts; one is left without. */
const facilityPictures = {
  'Free Wifi': 'wifi',
  'Disability Access': 'disability-access',
  'Baby Changing Room': 'baby-changing',
  Parking: 'parking',
  'Drive Thru': 'drive-thru',
  'Food Court': 'food-court',
  'Mobile Ordering': 'mobile-ordering',
  Delivery: 'delivery',
  Express: 'express',
  '100% Halal Certified': 'halal',
  Kiosk: 'kiosk',
  Restaurant: 'restaurant',
  Vegan: 'vegan',
  "Quillon's Club": undefined,
};

/**
 * Accepts only names that are keys of the table above, which is why the one without a picture is
 * listed there as undefined.
 */
function facilities(...names: (keyof typeof facilityPictures)[]) {
  return names.map((name) => {
    const picture = facilityPictures[name];
    // Spreading undefined adds nothing, so "Quillon's Club" has no imagePath key at all, while
    // 'Parking' gets 'facilities/parking.svg'.
    return {
      name,
      description: name,
      ...(picture && { imagePath: `facilities/${picture}.svg` }),
    };
  });
}
