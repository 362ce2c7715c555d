import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import {
  refreshPreciseLocation,
  usePreciseLocationPermission,
} from '#/core/device/usePreciseLocationPermission';
import { openAppSettings } from '#/core/platform/appSettings';
import type { MapHandle } from '#/core/platform/mapTypes';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { delay } from '#/core/utils/delay';
import type { RouteParams } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';
import { LocationSearchOptions } from '#/screens/finder/places/LocationSearchOptions';
import { useRecentSearchesStore } from '#/screens/finder/places/recentSearchesStore';
import { usePlaceLookup } from '#/screens/finder/places/usePlaceLookup';
import { RestaurantFilterOptions } from '#/screens/finder/results/RestaurantFilterOptions';
import { RestaurantMap } from '#/screens/finder/results/RestaurantMap';
import {
  RestaurantsList,
  type RestaurantsListHandle,
} from '#/screens/finder/results/RestaurantsList';
import { SearchAreaButton } from '#/screens/finder/results/SearchAreaButton';
import { SearchResultStatus } from '#/screens/finder/results/SearchResultStatus';
import { SearchHeader } from '#/screens/finder/SearchHeader';
import { SlideDownContainer } from '#/screens/finder/SlideDownContainer';
import { useFindARestaurantSearch } from '#/screens/finder/useFindARestaurantSearch';
import { useRestaurantSelect } from '#/screens/finder/useRestaurantSelect';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = { searchTown: 'FindARestaurant:SearchHeader' } as const;

const springConfig = { damping: 50, mass: 0.3, stiffness: 121.6 };

/** Suggestions begin with the next letter. */
const LETTERS_WITHOUT_SUGGESTIONS = 3;

/** Lets the panel slide away first. */
const PAUSE_AFTER_CHOICE = 200;

/** Finds a restaurant by a place, the phone's position or the map, and makes it the customer's own. */
export function FindARestaurant() {
  const { params = {} } = useRoute<RouteProp<RouteParams, typeof ScreenNames.findARestaurant>>();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { trackEvent, trackScreenView } = useEventTracker();
  const { closeAlert, displayNoInternetAlert } = useAlert();
  const { searchDebounce } = useConfig().findARestaurantSettings;
  const locationPermission = usePreciseLocationPermission().status;
  const recentSearches = useRecentSearchesStore((store) => store.recentSearches);

  const [showSuggestions, setShowSuggestions] = useState(false);
  const [isRecentsDisplayed, setIsRecentsDisplayed] = useState(false);
  const [isFilterDisplayed, setIsFilterDisplayed] = useState(false);
  const [isSearchAreaDisplayed, setIsSearchAreaDisplayed] = useState(false);
  const input = useRef<TextInput>(null);
  const map = useRef<MapHandle>(null);
  const list = useRef<RestaurantsListHandle>(null);

  const { locationSuggestions, lookUp, dropLookup, clearSuggestions } = usePlaceLookup();
  const search = useFindARestaurantSearch();
  const { searchText, setSearchText, restaurants, filteredRestaurants, isLocationDenied } = search;
  const onRestaurantSelect = useRestaurantSelect(searchText, params);

  const open = useEffectEvent(() => {
    closeAlert();
    void search.loadMarket();
  });
  useEffect(() => open(), []);

  const startSearch = useEffectEvent(
    (text?: string) => void (text ? search.searchByText(text) : search.searchNearMe(false)),
  );
  useEffect(() => startSearch(params.searchText), [params.searchText]);

  const trackView = useEffectEvent(() => {
    const previousPage = trackScreenView(ScreenNames.findARestaurant);
    if (previousPage) trackEvent(events.findVexaSource, { previousPage });
  });
  useEffect(() => {
    if (isFocused) trackView();
  }, [isFocused]);

  function onBackPress() {
    if (!navigation.canGoBack()) return;
    trackEvent(events.back_button);
    navigation.goBack();
  }

  function onSearchFocus() {
    setIsRecentsDisplayed(true);
    setIsFilterDisplayed(false);
    list.current?.collapse();
  }

  function onChangeText(text: string) {
    setSearchText(text);
    const hasSuggestions = text.length > LETTERS_WITHOUT_SUGGESTIONS;
    setShowSuggestions(hasSuggestions);
    if (hasSuggestions) void lookUp(text, searchDebounce);
    else dropLookup();
  }

  async function onAddressSelect(text: string, index: number, isRecent = true) {
    dropLookup();
    setIsSearchAreaDisplayed(false);
    setIsRecentsDisplayed(false);
    Keyboard.dismiss();
    setSearchText(text);
    if (!isLocationDenied) trackEvent(events.findVexaLocationEnabled);
    trackEvent(isRecent ? events.recentlySearchedSelected : events.selectFindVexaSuggestion, {
      index,
    });
    const isNewest = search.dropSearch();
    await delay(PAUSE_AFTER_CHOICE);
    if (isNewest()) await search.searchByText(text);
  }

  async function onSubmit() {
    if (!searchText.trim()) return;
    const suggestions = await lookUp(searchText);
    if (!suggestions) displayNoInternetAlert();
    else if (suggestions.length > 0) {
      setShowSuggestions(false);
      await onAddressSelect(suggestions[0].description, 0, false);
    }
  }

  function clearInputField() {
    setSearchText('');
    setShowSuggestions(false);
    clearSuggestions();
  }

  async function onPressUseMyLocation() {
    trackEvent(events.useMyLocation);
    setSearchText('');
    setIsRecentsDisplayed(false);
    setIsSearchAreaDisplayed(false);
    Keyboard.dismiss();
    await search.searchNearMe(true);
  }

  async function onPressEnableMyLocation() {
    trackEvent(events.enableMyLocation);
    await openAppSettings();
    // A browser has asked by now, without the app having been left.
    await refreshPreciseLocation();
  }

  function onFilterPress() {
    if (!isFilterDisplayed) {
      trackEvent(events.restaurantFilterOpen);
      trackEvent(events.restaurantFilter, { actionName: actions.findARestaurant.restaurantFilter });
    }
    setIsFilterDisplayed(!isFilterDisplayed);
    list.current?.collapse();
  }

  function onMapPress() {
    setIsFilterDisplayed(false);
    Keyboard.dismiss();
  }

  function onMapMove() {
    setIsSearchAreaDisplayed(true);
    onMapPress();
  }

  async function searchAreaPress() {
    trackEvent(events.mapSearchArea);
    setIsSearchAreaDisplayed(false);
    const center = await map.current?.getCenter();
    if (center) await search.searchAround(center);
  }

  function onMarkerPress(index: number) {
    trackEvent(events.restaurantDotSelect, {
      restaurant_order: index + 1,
      actionName: `${actions.findARestaurant.mapPin} ${index + 1}`,
    });
    search.setSelectedRestaurantIndex(index);
    list.current?.showRestaurant(index);
  }

  function onDrawerHandlePressed() {
    input.current?.blur();
    setIsFilterDisplayed(false);
  }

  const hasResults = filteredRestaurants.length > 0;
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.content}>
        <SearchHeader
          ref={input}
          value={searchText}
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={localizeString('findARestaurant.placeholder')}
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
          clearInputField={clearInputField}
          onFocus={onSearchFocus}
          onBlur={() => setIsRecentsDisplayed(false)}
          onBackPress={onBackPress}
          onFilterPress={onFilterPress}
          numberOfFiltersSelected={search.numberOfFiltersSelected}
          disableFilter={!restaurants?.length}
          testID={testIds.searchTown}
        />
        <SearchResultStatus
          isLocationDenied={isLocationDenied}
          hasSearched={restaurants !== undefined}
          hasNoResults={restaurants !== undefined && !search.isSearching && !hasResults}
          isSearching={search.isSearching}
        />
        {hasResults ? (
          <>
            <View style={styles.map}>
              {isSearchAreaDisplayed ? <SearchAreaButton onPress={searchAreaPress} /> : null}
              <RestaurantMap
                mapRef={map}
                restaurants={filteredRestaurants}
                selectedRestaurantIndex={search.selectedRestaurantIndex}
                onMarkerPress={onMarkerPress}
                onMapPress={onMapPress}
                onMapMove={onMapMove}
              />
            </View>
            <RestaurantsList
              ref={list}
              found={restaurants}
              filteredRestaurants={filteredRestaurants}
              selectedRestaurantIndex={search.selectedRestaurantIndex}
              onRestaurantSelect={onRestaurantSelect}
              onDrawerHandlePressed={onDrawerHandlePressed}
              springConfig={springConfig}
            />
          </>
        ) : null}
        <SlideDownContainer
          isSlideDownDisplayed={isRecentsDisplayed}
          springConfig={springConfig}
          style={styles.searchOptions}
        >
          <LocationSearchOptions
            locationServicesPermitted={locationPermission === 'granted'}
            locationSuggestions={locationSuggestions}
            recents={recentSearches}
            showSuggestions={showSuggestions}
            onPressUseMyLocation={onPressUseMyLocation}
            onPressEnableMyLocation={onPressEnableMyLocation}
            onAddressSelect={onAddressSelect}
          />
        </SlideDownContainer>
        <SlideDownContainer isSlideDownDisplayed={isFilterDisplayed} springConfig={springConfig}>
          <RestaurantFilterOptions
            filters={search.filters}
            toggleIcon={search.toggleIcon}
            sliderDistances={search.sliderDistances}
            currentDistance={search.currentDistance}
            onSliderChange={search.onSliderChange}
          />
        </SlideDownContainer>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  // Panels wait above it, and must not show behind the phone's status bar.
  content: { flex: 1, overflow: 'hidden' },
  map: { flex: 1, marginBottom: 170 },
  searchOptions: {
    left: '10%',
    right: '10%',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
});
