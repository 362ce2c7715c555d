import { holdsTyped, plainText } from '../plainText';
import type { GraphQLService } from '../service';
import type { World } from '../world';

type GeoPoint = { lat: number; lng: number };

/** What the service says of a place it doesn't know. */
const nowhere: GeoPoint = { lat: 0, lng: 0 };

/** Turns addresses and place names into positions. */
export const locationService: GraphQLService = {
  name: 'location',
  access: { apiKey: 'sandbox-location-key' },
  schema: `
    type Query {
      findAddressGeoCode(summaryLine: String!, postCode: String!): GeoPoint
      placeLookup(searchTerm: String!): [Place]
      softGeocode(summaryLine: String!): SoftGeocode
    }
    type GeoPoint { lat: Float, lng: Float }
    type Place { description: String, placeId: String }
    type SoftGeocode { lat: Float, lng: Float, error: GeoError }
    type GeoError { message: String }
  `,
  resolvers: {
    findAddressGeoCode: ({ summaryLine, postCode }, { world }) =>
      locate(world, String(summaryLine)) ?? locate(world, String(postCode)) ?? nowhere,
    placeLookup: ({ searchTerm }, { world }) =>
      world.places.filter(({ description }) => holdsTyped(description, searchTerm)),
    softGeocode: ({ summaryLine }, { world }) =>
      locate(world, String(summaryLine)) ?? { ...nowhere, error: { message: 'ZERO_RESULTS' } },
  },
};

/** Position of the first address or place whose text holds what was asked. */
function locate({ addresses, places }: World, text: string): GeoPoint | undefined {
  if (!plainText(text)) return undefined;
  const address = addresses.find(({ summaryline, postcode }) =>
    holdsTyped(`${summaryline} ${postcode}`, text),
  );
  if (address) return { lat: Number(address.latitude), lng: Number(address.longitude) };
  return places.find(({ description }) => holdsTyped(description, text));
}
