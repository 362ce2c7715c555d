import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';

type RecentSearchesState = {
  /** Newest first, each as it was typed. */
  recentSearches: string[];
  maxRecords: number;
  addRecentSearch: (text: string) => void;
  reset: () => void;
};

/** The stored record has a number of its own, which an earlier version of the app may have left. */
const maxRecords = 3;

const plain = (text: string) => text.replaceAll(' ', '').toLowerCase();

/** The places near which the customer of this device has chosen restaurants. */
export const useRecentSearchesStore = createPersistedStore<RecentSearchesState>(
  StoreName.RecentSearches,
  (set) => ({
    recentSearches: [],
    maxRecords,
    addRecentSearch(text) {
      if (!text.trim()) return;
      set(({ recentSearches }) => {
        const others = recentSearches.filter((other) => plain(other) !== plain(text));
        return { recentSearches: [text, ...others].slice(0, maxRecords) };
      });
    },
    reset: () => set({ recentSearches: [] }),
  }),
);
