import { useRecentSearchesStore } from '#/restaurants/search/recentSearchesStore';

test('the last three places are kept as typed, each once', () => {
  // An earlier version of the app has stored its own limit.
  useRecentSearchesStore.setState({ maxRecords: 1 });
  const { addRecentSearch } = useRecentSearchesStore.getState();
  for (const text of ['Leeds', 'SW1A 1AA', 'Cork', ' ', 'sw1a1aa', 'York']) addRecentSearch(text);
  expect(useRecentSearchesStore.getState().recentSearches).toEqual(['York', 'sw1a1aa', 'Cork']);
});
