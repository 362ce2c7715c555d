import type { ErrorLike } from '@apollo/client';
import { useState } from 'react';

import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { LocationServiceError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { beginLocating } from '#/restaurants/addresses/addressRequests';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { findAddressGeoCodeQuery } from '#/restaurants/addresses/locationDocuments';
import type { FoundPoint } from '#/restaurants/addresses/locationDocuments';
import { useLocationServiceGraphQLClient } from '#/restaurants/addresses/LocationServiceProvider';

type Coordinates = Pick<CustomerAddress, 'latitude' | 'longitude'>;
type AddressText = { summaryLine: string; postCode: string };

/** Coordinates as a point; nothing when one is missing or 0, which stands for unknown. */
export function pointOf({ latitude, longitude }: Coordinates): GeoPoint | undefined {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  return point.latitude && point.longitude ? point : undefined;
}

/** Asks the location service where an address is. */
export function useAddressGeoCode() {
  const client = useLocationServiceGraphQLClient();
  const [addressGeoCode, setAddressGeoCode] = useState<FoundPoint>();
  const [addressGeoCodeError, setError] = useState<ErrorLike>();

  /** Nothing after a failure. */
  async function getAddressLatLng(variables: AddressText): Promise<FoundPoint | undefined> {
    const { data, error } = await client.query({
      ...uncachedQuery,
      query: findAddressGeoCodeQuery,
      variables,
    });
    if (error) {
      logError(error, LocationServiceError.FindAddressGeoCodeFailure);
      setError(error);
      return undefined;
    }

    const { lat, lng } = data?.findAddressGeoCode ?? {};
    if (!lat && !lng) {
      logError(
        new Error(`findAddressGeoCode responded with ${JSON.stringify(data)}`),
        LocationServiceError.FindAddressGeoCodeInvalidResponse,
      );
    }
    setAddressGeoCode({ lat, lng });
    return { lat, lng };
  }

  return { getAddressLatLng, addressGeoCode, addressGeoCodeError };
}

/** The place that a delivery goes to, and the ways to set it. */
export function useLatLng() {
  const { getAddressLatLng } = useAddressGeoCode();
  const { userGeoLocation, setUserGeoLocation } = useFindRestaurantStore();

  /**
   * Locates an address. When the service can't, the address's own coordinates count, else {0, 0}:
   * an order must not go to the place of the address before. False when another place was set
   * meanwhile.
   */
  async function findLatLong({
    summaryLine,
    postCode,
    ...coordinates
  }: AddressText & Coordinates): Promise<boolean> {
    const isNewest = beginLocating();
    const found = await getAddressLatLng({ summaryLine, postCode });
    if (!isNewest()) return false;

    setUserGeoLocation(
      pointOf({ latitude: found?.lat ?? 0, longitude: found?.lng ?? 0 }) ??
        pointOf(coordinates) ?? { latitude: 0, longitude: 0 },
    );
    return true;
  }

  return { findLatLong, userGeoLocation, setLatLng: setUserGeoLocation };
}
