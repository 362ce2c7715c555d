import { useState, type ComponentProps } from 'react';
import { Keyboard, StyleSheet, View, type BlurEvent } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import {
  refreshPreciseLocation,
  usePreciseLocationPermission,
} from '#/core/device/location/usePreciseLocationPermission';
import { openAppSettings } from '#/core/platform/otherApps/appSettings';
import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { useRecentSearchesStore } from '#/restaurants/search/recentSearchesStore';
import { LocationSearchOptions } from '#/screens/finder/places/LocationSearchOptions';
import { usePlaceLookup } from '#/screens/finder/places/usePlaceLookup';
import { SearchHeader } from '#/screens/finder/SearchHeader';
import { SlideDownContainer } from '#/screens/finder/SlideDownContainer';
import { keepsFocusInside } from '#/ui-kit/components/layout/browserKeys';

type HeaderProps = ComponentProps<typeof SearchHeader>;

type Props = Pick<
  HeaderProps,
  'ref' | 'onBackPress' | 'onFilterPress' | 'numberOfFiltersSelected' | 'disableFilter'
> & {
  searchText: string;
  setSearchText: (text: string) => void;
  /** Whether the panel with the places is open. */
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
  onAddressSelect: (text: string, index: number, isRecent: boolean) => void;
  /** Called for a typed place without suggestions. */
  onTextSearch: (text: string) => void;
  onPressUseMyLocation: () => void;
  /** Tells whether the customer is waiting for the typed place to be found. */
  setIsLookingUp: (isLookingUp: boolean) => void;
  springConfig: ComponentProps<typeof SlideDownContainer>['springConfig'];
};

export const testIds = { searchTown: 'FindARestaurant:SearchHeader' } as const;

/** Suggestions begin with the next letter. */
const LETTERS_WITHOUT_SUGGESTIONS = 3;

/** The header with its search box, and the places to choose from while the box is in use. */
export function PlaceSearch({
  searchText,
  setSearchText,
  isOpen,
  onOpen,
  onClose,
  onAddressSelect,
  onTextSearch,
  onPressUseMyLocation,
  setIsLookingUp,
  springConfig,
  ...header
}: Props) {
  const { trackEvent } = useEventTracker();
  const { displayNoInternetAlert } = useAlert();
  const { searchDebounce } = useConfig().findARestaurantSettings;
  const { status } = usePreciseLocationPermission();
  const recentSearches = useRecentSearchesStore((store) => store.recentSearches);
  const { locationSuggestions, lookUp, dropLookup, clearSuggestions } = usePlaceLookup();
  const [showSuggestions, setShowSuggestions] = useState(false);

  function onSearchBlur(event: BlurEvent) {
    if (!keepsFocusInside(event)) onClose();
  }

  function onChangeText(text: string) {
    setSearchText(text);
    const hasSuggestions = text.length > LETTERS_WITHOUT_SUGGESTIONS;
    setShowSuggestions(hasSuggestions);
    // While the customer types on, the old suggestions stay until the new ones arrive.
    if (!text.startsWith(searchText)) clearSuggestions();
    if (hasSuggestions) void lookUp(text, searchDebounce);
    else dropLookup();
  }

  function clearInputField() {
    setSearchText('');
    setShowSuggestions(false);
    clearSuggestions();
  }

  function close() {
    dropLookup();
    onClose();
    Keyboard.dismiss();
  }

  function select(text: string, index: number, isRecent = true) {
    close();
    onAddressSelect(text, index, isRecent);
  }

  async function onSubmit() {
    if (!searchText.trim()) return;
    setIsLookingUp(true);
    const suggestions = await lookUp(searchText);
    setIsLookingUp(false);
    if (suggestions === 'overtaken') return;
    if (suggestions === 'failed') {
      displayNoInternetAlert();
    } else if (suggestions.length > 0) {
      select(suggestions[0].description, 0, false);
      setShowSuggestions(false);
    } else {
      // Some places, such as postcodes, are never suggested but can be searched for.
      close();
      onTextSearch(searchText);
    }
  }

  async function onPressEnableMyLocation() {
    trackEvent(events.enableMyLocation);
    await openAppSettings();
    // A browser asks in place, so no return to the app reads the new permission.
    await refreshPreciseLocation();
  }

  return (
    <View pointerEvents="box-none" onBlur={onSearchBlur} style={styles.area}>
      <SearchHeader
        {...header}
        value={searchText}
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={localizeString('findARestaurant.placeholder')}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        clearInputField={clearInputField}
        onFocus={onOpen}
        testID={testIds.searchTown}
      />
      <SlideDownContainer
        isSlideDownDisplayed={isOpen}
        springConfig={springConfig}
        style={styles.options}
      >
        <LocationSearchOptions
          locationServicesPermitted={status === 'granted'}
          locationSuggestions={locationSuggestions}
          recents={recentSearches}
          showSuggestions={showSuggestions}
          onPressUseMyLocation={() => {
            close();
            clearInputField();
            onPressUseMyLocation();
          }}
          onPressEnableMyLocation={onPressEnableMyLocation}
          onAddressSelect={select}
        />
      </SlideDownContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, zIndex: 1 },
  options: {
    left: '10%',
    right: '10%',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
});
