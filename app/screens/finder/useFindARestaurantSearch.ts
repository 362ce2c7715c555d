import { useEffect, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { isLocationAccessPermitted } from '#/core/device/location/isLocationAccessPermitted';
import { LocationUtils } from '#/core/device/LocationUtils';
import { PlaceLookupError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import type { MapPoint } from '#/core/platform/map/mapTypes';
import { numberRequests } from '#/core/time/numberRequests';
import { findInMarket } from '#/orderState/marketRestaurants';
import { useAlert } from '#/providers/AlertProvider';
import type { FoundRestaurants } from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { useSearchByText } from '#/restaurants/search/useSearchByText';
import { useRestaurantFilters } from '#/screens/finder/results/useRestaurantFilters';

const nothing: RestaurantRecord[] = [];

/** In milliseconds; an iPhone often needs that long. */
const POSITION_TIME_OUT = 10_000;

/** Finds the restaurants near a place. Only the newest search counts. */
export function useFindARestaurantSearch() {
  const findByText = useSearchByText(findInMarket);
  const { displayNoInternetAlert } = useAlert();
  const { trackEvent } = useEventTracker();

  const [searchText, setSearchText] = useState('');
  /** The found restaurants, nearest first; undefined before a search and after a failed one. */
  const [restaurants, setRestaurants] = useState<RestaurantRecord[]>();
  const { clearFilters, ...filters } = useRestaurantFilters(restaurants ?? nothing);
  const [selectedRestaurantIndex, setSelectedRestaurantIndex] = useState(0);
  /** Whether a search is under way: 'covered' blocks the screen, 'free' doesn't. */
  const [wait, setWait] = useState<'covered' | 'free' | undefined>('free');
  const [isLocationDenied, setIsLocationDenied] = useState(false);
  const [beginRequest] = useState(numberRequests);

  useEffect(() => () => void beginRequest(), [beginRequest]);

  function show(found?: RestaurantRecord[]) {
    setRestaurants(found);
    clearFilters();
    setSelectedRestaurantIndex(0);
  }

  /** Shows what a search finds. If it fails, the caller decides about the restaurants on show. */
  async function takeRestaurants(isNewest: () => boolean, search: Promise<FoundRestaurants>) {
    const found = await search;
    if (!isNewest()) return undefined;

    setWait(undefined);
    if (!Array.isArray(found)) {
      displayNoInternetAlert();
      return 'failed';
    }
    show(found);
    return found;
  }

  async function searchByText(text: string) {
    const isNewest = beginRequest();
    setSearchText(text);
    setWait('covered');
    const found = await takeRestaurants(isNewest, findByText(text));
    // The restaurants of another place would stand under the name of this one.
    if (found === 'failed') show(undefined);
    if (found?.length !== 0) return;
    trackEvent(events.findVexaNoStores);
    logError(
      new Error('Error loading restaurant for location'),
      PlaceLookupError.findAVexaNoStores,
    );
  }

  async function searchAround({ latitude, longitude }: MapPoint) {
    const isNewest = beginRequest();
    setWait('free');
    return takeRestaurants(isNewest, findInMarket(latitude, longitude));
  }

  /** The phone's position; nothing when it can't be had. */
  async function getCurrentLocation(): Promise<MapPoint | undefined> {
    setIsLocationDenied(!(await isLocationAccessPermitted()));
    try {
      const { position } = await LocationUtils.getCurrentPosition(false, false, POSITION_TIME_OUT);
      // On the first start, the phone asks for the permission only here.
      setIsLocationDenied(false);
      return position.coords;
    } catch {
      setIsLocationDenied(true);
      return undefined;
    }
  }

  /** Searches where the phone is; `isAsked` when the customer waits for it. */
  async function searchNearMe(isAsked: boolean) {
    const isNewest = beginRequest();
    setWait(isAsked ? 'covered' : 'free');
    const point = await getCurrentLocation();
    if (!isNewest()) return;
    if (!point) {
      setWait(undefined);
      if (isAsked) show([]);
      return;
    }
    const { latitude, longitude } = point;
    const found = await takeRestaurants(isNewest, findInMarket(latitude, longitude));
    if (found === 'failed') show(undefined);
  }

  return {
    ...filters,
    searchText,
    setSearchText,
    restaurants,
    selectedRestaurantIndex,
    setSelectedRestaurantIndex,
    isSearching: wait === 'covered',
    /** Whether a search is under way that doesn't block the screen. */
    isLoading: wait === 'free',
    isLocationDenied,
    searchByText,
    searchAround,
    searchNearMe,
    /** Drops the running search before another one begins. */
    dropSearch: () => beginRequest(),
  };
}
