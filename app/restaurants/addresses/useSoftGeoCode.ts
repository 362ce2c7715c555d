import type { ErrorLike } from '@apollo/client';
import { useState } from 'react';

import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { LocationServiceError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { softGeoCode } from '#/restaurants/addresses/locationDocuments';
import type { SoftGeoCodeAnswer } from '#/restaurants/addresses/locationDocuments';
import { useLocationServiceGraphQLClient } from '#/restaurants/addresses/LocationServiceProvider';

/** Looks up where a place is that somebody described in their own words. */
export function useSoftGeoCode() {
  const client = useLocationServiceGraphQLClient();
  const [softGeoCodeResult, setResult] = useState<SoftGeoCodeAnswer>();
  const [softGeoCodeError, setError] = useState<ErrorLike>();

  /** The service's answer as it is, so callers check its coordinates; nothing after a failure. */
  async function getSoftGeoCode(variables: {
    summaryLine: string;
  }): Promise<SoftGeoCodeAnswer | undefined> {
    const { data, error: failure } = await client.query({
      ...uncachedQuery,
      query: softGeoCode,
      variables,
    });
    if (failure) {
      logError(failure, LocationServiceError.SoftGeoCodeFailure);
      setError(failure);
      return undefined;
    }

    const { lat, lng, error } = data?.softGeocode ?? {};
    if ((lat || lng) && !error) {
      setResult(data);
    } else {
      logError(
        new Error(`Geocode error: ${error?.message ?? ''}`),
        LocationServiceError.SoftGeoCodeInvalidResponse,
      );
    }
    return data;
  }

  return { getSoftGeoCode, softGeoCodeResult, softGeoCodeError };
}
