import Fuse from 'fuse.js';
import { useEffect, useEffectEvent, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuRow, ShownSection } from '#/ordering/menuSections';

const SHORTEST_SEARCH = 4;

/** A product may be in several categories, or on offer as well. */
function dropNamesakes(rows: MenuRow[]) {
  const byName = new Map<string, MenuRow>();
  for (const row of rows) {
    if (!byName.has(row.name)) byName.set(row.name, row);
  }
  return [...byName.values()];
}

/** Searches all categories at once, when the customer pauses in typing. */
export function useCategorisedMenuSearch(sections: ShownSection[]) {
  const { fuzzySearchOptions, searchDebounce } = useConfig().categorisedMenuSearchSettings;
  const { trackEvent } = useEventTracker();
  const [isSearchBarVisible, setIsSearchBarVisible] = useState(false);
  const [menuSearchText, setText] = useState('');
  const [found, setFound] = useState<{ term: string; rows: MenuRow[] }>();

  const index = isSearchBarVisible
    ? new Fuse(
        sections.flatMap(({ data }) => data),
        fuzzySearchOptions,
      )
    : undefined;

  function setMenuSearchText(text: string) {
    setText(text);
    if (text.length < SHORTEST_SEARCH) setFound(undefined);
  }

  const searchMenu = useEffectEvent((term: string) => {
    const start = performance.now();
    const rows = index?.search(term).map(({ item }) => item) ?? [];
    if (rows.length === 0) trackEvent(events.searchV2NoResults, { term });
    setFound({ term, rows: dropNamesakes(rows) });
    trackEvent(events.searchV2Searched, { term, duration_ms: performance.now() - start });
  });

  useEffect(() => {
    if (menuSearchText.length < SHORTEST_SEARCH) return;
    const timer = setTimeout(() => searchMenu(menuSearchText), searchDebounce);
    return () => clearTimeout(timer);
    // `sections` makes a new menu be searched anew.
  }, [menuSearchText, sections, searchDebounce]);

  return {
    isSearchBarVisible,
    setIsSearchBarVisible,
    menuSearchText,
    setMenuSearchText,
    menuSearchResults: found?.rows ?? [],
    /** The text that the results belong to; the customer may have typed on. */
    searchedTerm: found?.term,
    hasSearched: found !== undefined,
    closeSearchBar() {
      setIsSearchBarVisible(false);
      setMenuSearchText('');
    },
  };
}
