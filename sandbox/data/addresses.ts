import type { CustomerAddress } from '#/restaurants/addressTypes';

/** One address that the look-ups know; `id` is what `retrieveAddress` is asked for. */
export type KnownAddress = CustomerAddress & {
  id: string;
  addressline1: string;
  posttown: string;
  postcode: string;
  summaryline: string;
  latitude: string;
  longitude: string;
};

/** A town or district that a search by name finds. */
export type Place = { placeId: string; description: string; lat: number; lng: number };

export function createAddresses(): KnownAddress[] {
  return [];
}

export function createPlaces(): Place[] {
  return [];
}
