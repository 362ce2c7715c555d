import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useNow } from '#/core/device/useNow';
import { facilityArray } from '#/restaurants/facilities';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import {
  filterRestaurants,
  FURTHEST,
  getNearby,
  getSliderDistances,
} from '#/screens/finder/results/foundRestaurants';
import type { FilterIconRecord } from '#/ui-kit/components/drawings/FilterIcon';

const CLOCK_INTERVAL = 30_000;

/** Narrows what a search has found by distance and facilities. */
export function useRestaurantFilters(found: RestaurantRecord[]) {
  const { trackEvent } = useEventTracker();
  const now = useNow(CLOCK_INTERVAL);
  const [currentDistance, setCurrentDistance] = useState(FURTHEST);
  const [selectedFilters, setSelectedFilters] = useState<string[]>([]);

  const nearby = getNearby(found, now);
  const filteredRestaurants = filterRestaurants(nearby, currentDistance, selectedFilters);
  // If the filters leave nothing, all facilities stay on offer, so that the customer can go back.
  const offering = filteredRestaurants.length > 0 ? filteredRestaurants : nearby;
  const offered = new Set(
    offering.flatMap(({ facilities }) => facilities.map(({ description }) => description)),
  );
  const filters: FilterIconRecord[] = facilityArray
    .filter(({ description }) => offered.has(description))
    .map(({ icon, description }) => ({
      icon,
      label: description,
      isSelected: selectedFilters.includes(description),
      isDisabled: false,
    }));

  return {
    filteredRestaurants,
    filters,
    numberOfFiltersSelected: selectedFilters.length,
    sliderDistances: getSliderDistances(found),
    currentDistance,
    clearFilters: () => setSelectedFilters([]),

    onSliderChange(miles: number) {
      trackEvent(events.restaurantFilterDistanceChange, { distance: miles.toFixed(2) });
      setCurrentDistance(miles);
    },

    toggleIcon({ label, isSelected }: FilterIconRecord) {
      trackEvent(events.restaurantFilterSelect, {
        filter_name: label,
        actionName: actions.findARestaurant.filter,
        enabled: !isSelected,
      });
      setSelectedFilters((selected) =>
        isSelected ? selected.filter((other) => other !== label) : [...selected, label],
      );
    },
  };
}
