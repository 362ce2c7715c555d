import { randomUUID } from 'node:crypto';
import { getDistance } from 'geolib';
import type { DeliveryQuoteResult, RestaurantRecord } from '#/restaurants/restaurantTypes';
import { buildSetting } from '../buildSetting';
import type { KnownAddress } from '../data/addresses';
import type { DeliveryTerms } from '../data/restaurants';
import { openingTimeNow } from '../openingTimes';
import { holdsTyped, plainText } from '../plainText';
import type { GraphQLService } from '../service';
import type { World } from '../world';
import { deliveryOrderResolvers, deliveryOrderSchema } from './deliveryOrders';

const METRES_IN_A_MILE = 1609.344;

type Point = { latitude: number; longitude: number };

/** Looks up addresses, finds the restaurants that deliver there, with quotes, and takes orders. */
export const deliveryService: GraphQLService = {
  name: 'delivery',
  access: { apiKey: buildSetting('DELIVERY_ENDPOINT_KEY') },
  schema: `
    type Query {
      searchRestaurants(search: RestaurantSearchInput!): [Restaurant]
      findAddress(address: String!, pathfilter: String): [AddressSuggestion]
      retrieveAddress(id: String!, query: String!): [FullAddress]
    }
    input RestaurantSearchInput { address: SearchAddress, location: SearchLocation, refid: String }
    input SearchAddress {
      city: String, countryCode: String, line1: String, line2: String, postcode: String
    }
    input SearchLocation { lat: Float, lon: Float }
    type Restaurant {
      refid: String, deliveryPartner: String, storeid: String, name: String, street: String,
      city: String, postalcode: String, countryCode: String, marketCode: String, bagtaxtype: String,
      status: String, isClosed: Boolean, canCollect: Boolean, judopayid: String,
      geolocation: Geolocation, distanceToRestaurant: RestaurantDistance,
      openingTimes: [OpeningTime], deliveryQuote: QuoteResult, hours: [Hours],
      facilities: [Facility], orderModes: [OrderMode]
    }
    type Geolocation { latitude: Float, longitude: Float }
    type RestaurantDistance { meters: Float, miles: Float }
    type OpeningTime {
      type: String, day: String, openDate: String, closeDate: String, openTime: String,
      closeTime: String, isOpen: Boolean, isClosing: Boolean, isClosingSoon: Boolean,
      isClosingVerySoon: Boolean, isOpening: Boolean, isOpeningSoon: Boolean,
      isOpeningVerySoon: Boolean
    }
    type QuoteResult { success: Quote, failure: QuoteFailure }
    type Quote { id: String, validUntil: String, estimatedDuration: Duration, deliveryFee: Fee }
    type Duration { begin: String, end: String }
    type Fee { amount: Float, posItemId: String }
    type QuoteFailure { code: String, message: String }
    type Hours {
      type: String, groupId: String, sunday: DayHours, monday: DayHours, tuesday: DayHours,
      wednesday: DayHours, thursday: DayHours, friday: DayHours, saturday: DayHours
    }
    type DayHours { open: Int, close: Int }
    type Facility { name: String }
    type OrderMode { serviceType: String, modeType: String }
    type AddressSuggestion {
      count: Int, error: LookupError, id: String, summaryline: String, locationsummary: String,
      type: String
    }
    type LookupError { code: String, message: String }
    type FullAddress {
      addressline1: String, addressline2: String, addressline3: String, addressline4: String,
      alias: String, buildingname: String, county: String, departmentname: String,
      dependentlocality: String, dependentstreet: String, doubledependentlocality: String,
      notyetbuilt: String, number: String, organisation: String, postcode: String, posttown: String,
      premise: String, recodes: String, subbuildingname: String, street: String,
      summaryline: String, latitude: String, longitude: String
    }
    ${deliveryOrderSchema}
  `,
  resolvers: {
    ...deliveryOrderResolvers,
    searchRestaurants: ({ search }, { world }) => {
      const { address, location, refid } = Object(search);
      const point = location
        ? { latitude: location.lat, longitude: location.lon }
        : pointOfPostcode(world, address?.postcode);
      return point ? deliveringRestaurants(world, point, refid ?? undefined) : [];
    },
    findAddress: ({ address, pathfilter }, { world }) =>
      pathfilter
        ? world.addresses.filter((each) => groupId(each) === pathfilter).map(suggestAddress)
        : suggestGroups(world.addresses.filter((each) => isFoundBy(each, address))),
    retrieveAddress: ({ id }, { world }) => world.addresses.filter((each) => each.id === id),
  },
  subscriptions: { subscribeToStateChange: ({ id }, event) => event.id === id },
};

/** Restaurants that deliver to a point, nearest first; a named one answers even from too far. */
function deliveringRestaurants(world: World, point: Point, refid?: string) {
  return world.restaurants
    .flatMap((restaurant) => {
      const terms = world.deliveryTerms[restaurant.refid];
      const meters = getDistance(point, restaurant.geolocation);
      const isMeant = refid ? restaurant.refid === refid : meters <= terms?.radiusInMetres;
      return terms && isMeant ? [describeDelivery(world, restaurant, terms, meters)] : [];
    })
    .sort((a, b) => a.distanceToRestaurant.meters - b.distanceToRestaurant.meters);
}

function describeDelivery(
  world: World,
  restaurant: RestaurantRecord,
  terms: DeliveryTerms,
  meters: number,
) {
  const openingTimes = restaurant.hours.map((entry) =>
    openingTimeNow(entry, restaurant.countryCode),
  );
  const isOpenFor = (type: string) =>
    openingTimes.some((opening) => opening.type === type && opening.isOpen);
  return {
    ...restaurant,
    deliveryPartner: terms.partner,
    marketCode: 'UK',
    isClosed: !openingTimes.some(({ isOpen }) => isOpen),
    canCollect: isOpenFor('Collect'),
    distanceToRestaurant: { meters, miles: meters / METRES_IN_A_MILE },
    openingTimes,
    deliveryQuote: quote(world, restaurant, terms, meters),
  };
}

function quote(
  world: World,
  { refid }: RestaurantRecord,
  terms: DeliveryTerms,
  meters: number,
): DeliveryQuoteResult {
  if (terms.failure) return { success: null, failure: terms.failure };
  if (meters > terms.radiusInMetres) {
    const failure = { code: 'OUT_OF_RANGE', message: 'The address is too far away.' };
    return { success: null, failure };
  }
  const id = randomUUID();
  const validUntil = new Date(Date.now() + terms.quoteSeconds * 1000).toISOString();
  world.quotes[id] = { refid, validUntil };
  return {
    success: {
      id,
      validUntil,
      estimatedDuration: { begin: `${terms.minutes.begin}m`, end: `${terms.minutes.end}m` },
      deliveryFee: terms.fee,
    },
    failure: null,
  };
}

function pointOfPostcode(world: World, postcode: unknown): Point | undefined {
  const address = world.addresses.find((each) => plainText(each.postcode) === plainText(postcode));
  return address && { latitude: Number(address.latitude), longitude: Number(address.longitude) };
}

/** One row for each postcode; a postcode with a single address is that address. */
function suggestGroups(addresses: KnownAddress[]) {
  const groups = new Map<string, KnownAddress[]>();
  for (const address of addresses) {
    groups.set(groupId(address), [...(groups.get(groupId(address)) ?? []), address]);
  }
  return [...groups].map(([id, members]) => {
    const [first] = members;
    if (members.length === 1) return suggestAddress(first);
    return {
      ...suggestAddress(first),
      id,
      type: 'Postcode',
      count: members.length,
      summaryline: first.street,
    };
  });
}

function suggestAddress({ id, summaryline, posttown, postcode }: KnownAddress) {
  const locationsummary = `${posttown}, ${postcode}`;
  const house = summaryline.replace(`, ${locationsummary}`, '');
  return { id, type: 'ADD', count: 1, summaryline: house, locationsummary };
}

function groupId({ postcode }: KnownAddress): string {
  return `postcode|${postcode}`;
}

function isFoundBy({ summaryline, postcode }: KnownAddress, typed: unknown): boolean {
  return holdsTyped(`${summaryline} ${postcode}`, typed);
}
