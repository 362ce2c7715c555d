import Fuse from 'fuse.js';
import { useDeferredValue, useEffect, useEffectEvent, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { MenuRow, ShownSection } from '#/ordering/menuSections';

const MIN_LENGTH = 3;
const PAUSE_IN_TYPING = 300;

const searchOptions = {
  keys: ['name', 'description'],
  threshold: 0.3,
  minMatchCharLength: MIN_LENGTH,
  ignoreLocation: true,
};

/** A row with its category, which the menu's own records don't name. */
export type RowInCategory = MenuRow & { categoryId: number };

const createIndex = ({ categoryId, data }: ShownSection) => ({
  categoryId,
  index: new Fuse(data, searchOptions),
});

/** Searches the menu while the customer types; each category begins with its best match. */
export function useMenuSearch(sections: ShownSection[]) {
  const { trackEvent } = useEventTracker();
  const [searchText, setSearchText] = useState('');
  // Deferred, so that a typed letter shows at once, however long the search takes.
  const text = useDeferredValue(searchText);
  const isSearching = text.length >= MIN_LENGTH;

  const indexes = isSearching ? sections.map(createIndex) : undefined;
  const searchResults = indexes?.flatMap(({ categoryId, index }) =>
    index.search(text).map(({ item }): RowInCategory => ({ ...item, categoryId })),
  );

  const trackSearch = useEffectEvent(() => {
    trackEvent(events.menuSearchBarTriggered);
    trackEvent(events.menuSearch, { search_results: searchText });
  });
  useEffect(() => {
    if (searchText.length < MIN_LENGTH) return;
    const timer = setTimeout(() => trackSearch(), PAUSE_IN_TYPING);
    return () => clearTimeout(timer);
  }, [searchText]);

  return { searchText, setSearchText, searchResults };
}
