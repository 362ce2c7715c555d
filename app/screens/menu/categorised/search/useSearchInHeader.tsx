import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { SearchButton } from '#/screens/menu/categorised/search/SearchButton';

/** Puts the way to the search into the screen's header while the search isn't open. */
export function useSearchInHeader(
  isSearchBarVisible: boolean,
  setIsSearchBarVisible: (isVisible: boolean) => void,
) {
  const { setOptions } = useNavigation();

  useLayoutEffect(() => {
    setOptions({
      headerShadowVisible: false,
      headerRight: isSearchBarVisible
        ? undefined
        : () => <SearchButton onPress={() => setIsSearchBarVisible(true)} />,
    });
    // `OrderMenuScreen` can take the place of this screen and keeps its header.
    return () => setOptions({ headerShadowVisible: undefined, headerRight: undefined });
  }, [setOptions, isSearchBarVisible, setIsSearchBarVisible]);
}
