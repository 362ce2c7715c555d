import { useEffect, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { LocationServiceError, PlaceLookupError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { delay } from '#/core/time/delay';
import { numberRequests } from '#/core/time/numberRequests';
import { placeLookup, type PlaceSuggestion } from '#/restaurants/addresses/locationDocuments';
import { useLocationServiceGraphQLClient } from '#/restaurants/addresses/LocationServiceProvider';

/** The places that match what is typed. */
export function usePlaceLookup() {
  const client = useLocationServiceGraphQLClient();
  const { trackEvent } = useEventTracker();
  const [locationSuggestions, setLocationSuggestions] = useState<PlaceSuggestion[]>([]);
  const [beginLookup] = useState(numberRequests);

  useEffect(() => () => void beginLookup(), [beginLookup]);

  async function getPlaceLookup(searchTerm: string): Promise<PlaceSuggestion[] | undefined> {
    const { data, error } = await client.query({
      ...uncachedQuery,
      query: placeLookup,
      variables: { searchTerm },
    });
    if (error) logError(error, LocationServiceError.PlaceLookupFailure);
    else if (Array.isArray(data?.placeLookup)) return data.placeLookup;
    else logError(new Error('Lookup error'), LocationServiceError.PlaceLookupInvalidResponse);
    return undefined;
  }

  /** Finds, shows and returns the places for a text, unless another text comes within `pause`. */
  async function lookUp(
    searchTerm: string,
    pause = 0,
  ): Promise<PlaceSuggestion[] | 'failed' | 'overtaken'> {
    const isNewest = beginLookup();
    if (pause > 0) await delay(pause);
    const suggestions = isNewest() ? await getPlaceLookup(searchTerm) : undefined;
    if (!isNewest()) return 'overtaken';

    setLocationSuggestions(suggestions ?? []);
    if (!suggestions?.length) {
      logError(new Error('No suggestions for location'), PlaceLookupError.findAVexaNoLookupResults);
      trackEvent(events.findVexaNoSuggestions, { searchTerm });
    }
    return suggestions ?? 'failed';
  }

  return {
    locationSuggestions,
    lookUp,
    /** Drops a look-up that is still to answer. */
    dropLookup: () => void beginLookup(),
    clearSuggestions() {
      beginLookup();
      setLocationSuggestions([]);
    },
  };
}
