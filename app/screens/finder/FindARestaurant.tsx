/*
 * Shows the search field, the map and the list of restaurants, and turns what the customer does
 * into searches. The search hook holds the text, the results, the filters and the selected index,
 * while this component keeps which panel is open and whether the area button shows. Searches start
 * from the route's text, a chosen or typed place, the phone's position or the centre of the map,
 * and their results come back through the hook to map and list alike. Refs are used to steer the
 * field, the map and the list directly.
 */
import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import type { MapHandle } from '#/core/platform/map/mapTypes';
import { announce } from '#/core/platform/screen/announce';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { delay } from '#/core/time/delay';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { RouteParams } from '#/navigation/routeParams';
import { loadMarketRestaurants } from '#/orderState/marketRestaurants';
import { useAlert } from '#/providers/AlertProvider';
import { PlaceSearch } from '#/screens/finder/places/PlaceSearch';
import { drawerHeights } from '#/screens/finder/results/drawerHeights';
import { RestaurantFilterOptions } from '#/screens/finder/results/RestaurantFilterOptions';
import { RestaurantMap } from '#/screens/finder/results/RestaurantMap';
import {
  RestaurantsList,
  type RestaurantsListHandle,
} from '#/screens/finder/results/RestaurantsList';
import { SearchAreaButton } from '#/screens/finder/results/SearchAreaButton';
import { SearchResultStatus } from '#/screens/finder/results/SearchResultStatus';
import { HEADER_HEIGHT } from '#/screens/finder/SearchHeader';
import { SlideDownContainer } from '#/screens/finder/SlideDownContainer';
import { useFindARestaurantSearch } from '#/screens/finder/useFindARestaurantSearch';
import { useRestaurantSelect } from '#/screens/finder/useRestaurantSelect';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';
import { colors } from '#/ui-kit/theme/theme';

/**
 * Kept outside the component so that it stays the same object between renders; the sliding panel's
 * effect depends on it and would otherwise start its spring again on each render.
 */
const springConfig = { damping: 50, mass: 0.3, stiffness: 121.6 };

/** Milliseconds in which the panel slides away before the search begins. */
const PAUSE_AFTER_CHOICE = 200;

/** Lets the customer find and choose a restaurant by a place, the phone's position or the map. */
export function FindARestaurant() {
  // The route may be opened without params, hence the empty default.
  const { params = {} } = useRoute<RouteProp<RouteParams, typeof ScreenNames.findARestaurant>>();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const isFocused = useIsFocused();
  const { trackEvent, trackScreenView } = useEventTracker();
  const { alert, closeAlert } = useAlert();

  const search = useFindARestaurantSearch();
  const { searchText, restaurants, filteredRestaurants, selectedRestaurantIndex } = search;
  const onRestaurantSelect = useRestaurantSelect(searchText, params);
  // Set by the place search and counted as searching below, so the wait shows before the hook's
  // own search begins.
  const [isLookingUp, setIsLookingUp] = useState(false);
  /** The open panel. Only one is open, as it would cover the other. */
  const [panel, setPanel] = useState<'places' | 'filters'>();
  const [isSearchAreaDisplayed, setIsSearchAreaDisplayed] = useState(false);
  const [isListExpanded, setIsListExpanded] = useState(true);
  // The map and the list exist only while there are results, so their refs can be null and are
  // called with "?.".
  const input = useRef<TextInput>(null);
  const map = useRef<MapHandle>(null);
  const list = useRef<RestaurantsListHandle>(null);

  // Closes an alert left from before, unless it is marked to come first. As an effect event it
  // reads the current alert without making the effect run again when the alert changes.
  const open = useEffectEvent(() => {
    if (!alert?.comesFirst) closeAlert();
    void loadMarketRestaurants();
  });
  useEffect(() => open(), []);

  // Without a text the search goes by the phone's position. The button for the position passes
  // true instead of false.
  const startSearch = useEffectEvent(
    (text?: string) => void (text ? search.searchByText(text) : search.searchNearMe(false)),
  );
  // Runs on opening and again when the route brings another text; the same text doesn't search
  // twice.
  useEffect(() => startSearch(params.searchText), [params.searchText]);

  const trackView = useEffectEvent(() => {
    const previousPage = trackScreenView(ScreenNames.findARestaurant);
    if (previousPage) trackEvent(events.findVexaSource, { previousPage });
  });
  // Tied to the focus and not to mounting, because the screen can stay mounted under another one
  // and be seen again later.
  useEffect(() => {
    if (isFocused) trackView();
  }, [isFocused]);

  // The filters cover the restaurants, so screen readers hear how many are left.
  const news =
    panel === 'filters'
      ? localizeString('accessibility.restaurantsFound', { count: filteredRestaurants.length })
      : undefined;
  // Speaks only when the sentence changes. Closing the filters clears it, so opening them again
  // announces the number even if it is the same.
  useEffect(() => {
    if (news) announce(news);
  }, [news]);

  // With nothing to go back to, the press is neither tracked nor acted on.
  function onBackPress() {
    if (!navigation.canGoBack()) return;
    trackEvent(events.back_button);
    goBack();
  }

  function openPlaces() {
    setPanel('places');
    list.current?.collapse();
  }

  // Opening the filters also takes the focus from the field, and must not close them.
  const closePlaces = () => setPanel((open) => (open === 'places' ? undefined : open));

  // Shows the chosen text at once but searches only after the pause. If Leeds is chosen and
  // Brighton 100 ms later, the check for Leeds fails when its 200 ms are over, and only Brighton
  // is searched.
  async function searchByText(text: string) {
    setIsSearchAreaDisplayed(false);
    search.setSearchText(text);
    // Has to come before the pause, so that an earlier search can't fill in its results while the
    // panel slides.
    const isNewest = search.dropSearch();
    await delay(PAUSE_AFTER_CHOICE);
    if (isNewest()) await search.searchByText(text);
  }

  // The index is the position within the list that was pressed, and isRecent decides which event
  // it is reported with.
  function onAddressSelect(text: string, index: number, isRecent: boolean) {
    if (!search.isLocationDenied) trackEvent(events.findVexaLocationEnabled);
    const choice = isRecent ? events.recentlySearchedSelected : events.selectFindVexaSuggestion;
    trackEvent(choice, { index });
    void searchByText(text);
  }

  async function onPressUseMyLocation() {
    trackEvent(events.useMyLocation);
    setIsSearchAreaDisplayed(false);
    await search.searchNearMe(true);
  }

  // The same button opens and closes the filters, and only opening is tracked.
  function onFilterPress() {
    const isOpening = panel !== 'filters';
    if (isOpening) {
      trackEvent(events.restaurantFilterOpen);
      trackEvent(events.restaurantFilter, { actionName: actions.findARestaurant.restaurantFilter });
    }
    setPanel(isOpening ? 'filters' : undefined);
    Keyboard.dismiss();
    list.current?.collapse();
  }

  function onMapPress() {
    setPanel(undefined);
    Keyboard.dismiss();
  }

  // A moved map no longer matches the results, so the button to search there appears; otherwise a
  // move counts as a press.
  function onMapMove() {
    setIsSearchAreaDisplayed(true);
    onMapPress();
  }

  // The button goes away first. Without a map there is no centre, so nothing is searched.
  async function searchAreaPress() {
    trackEvent(events.mapSearchArea);
    setIsSearchAreaDisplayed(false);
    const center = await map.current?.getCenter();
    const found = center && (await search.searchAround(center));
    // The map still shows an area that wasn't searched.
    if (found === 'failed') setIsSearchAreaDisplayed(true);
  }

  // The index counts from 0 within the filtered restaurants, which map and list share, so both
  // select the same one. Tracking counts from 1: index 0 is reported as 1.
  function onMarkerPress(index: number) {
    trackEvent(events.restaurantDotSelect, {
      restaurant_order: index + 1,
      actionName: `${actions.findARestaurant.mapPin} ${index + 1}`,
    });
    Keyboard.dismiss();
    search.setSelectedRestaurantIndex(index);
    list.current?.showRestaurant(index);
  }

  function onDrawerHandlePressed() {
    input.current?.blur();
    setPanel(undefined);
  }

  const isSearching = search.isSearching || isLookingUp;
  // Undefined means that no search has brought a result yet; an empty list means that one found
  // nothing.
  const hasSearched = restaurants !== undefined;
  // Looks at the filtered list, so filters that leave nothing also remove the map and the list.
  const hasResults = filteredRestaurants.length > 0;
  // Joined into the shield's key, so a change of panel, searching state or restaurants mounts a
  // new shield. With no panel, no search and R110 alone, the key is ",false,R110".
  const onShow = [panel, isSearching, ...filteredRestaurants.map(({ refid }) => refid)];
  // The filter button depends on the unfiltered restaurants, so filters that hide them all can
  // still be undone. Both panels stay mounted while closed, which lets them slide.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.content}>
        <PlaceSearch
          ref={input}
          searchText={searchText}
          setSearchText={search.setSearchText}
          isOpen={panel === 'places'}
          onOpen={openPlaces}
          onClose={closePlaces}
          onAddressSelect={onAddressSelect}
          onTextSearch={searchByText}
          onPressUseMyLocation={onPressUseMyLocation}
          setIsLookingUp={setIsLookingUp}
          onBackPress={onBackPress}
          onFilterPress={onFilterPress}
          numberOfFiltersSelected={search.numberOfFiltersSelected}
          disableFilter={!restaurants?.length}
          springConfig={springConfig}
        />
        <SearchResultStatus
          isLocationDenied={search.isLocationDenied}
          hasSearched={hasSearched}
          hasNoResults={hasSearched && !isSearching && !hasResults}
          isSearching={isSearching}
          isLoading={search.isLoading}
        />
        {hasResults ? (
          <>
            <View style={styles.map}>
              {isSearchAreaDisplayed || search.isLoading ? (
                <SearchAreaButton isLoading={search.isLoading} onPress={searchAreaPress} />
              ) : null}
              <RestaurantMap
                mapRef={map}
                restaurants={filteredRestaurants}
                selectedRestaurantIndex={selectedRestaurantIndex}
                onMarkerPress={onMarkerPress}
                onMapPress={onMapPress}
                onMapMove={onMapMove}
                isCovered={isListExpanded}
                isMoved={isSearchAreaDisplayed}
              />
            </View>
            <RestaurantsList
              ref={list}
              found={restaurants}
              filteredRestaurants={filteredRestaurants}
              selectedRestaurantIndex={selectedRestaurantIndex}
              onRestaurantSelect={onRestaurantSelect}
              onDrawerHandlePressed={onDrawerHandlePressed}
              onDrawerMove={setIsListExpanded}
              springConfig={springConfig}
            />
          </>
        ) : null}
        <SlideDownContainer isSlideDownDisplayed={panel === 'filters'} springConfig={springConfig}>
          <RestaurantFilterOptions
            filters={search.filters}
            toggleIcon={search.toggleIcon}
            sliderDistances={search.sliderDistances}
            currentDistance={search.currentDistance}
            onSliderChange={search.onSliderChange}
          />
        </SlideDownContainer>
        <DoubleTapShield key={onShow.join()} style={styles.shield} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  // Closed panels wait above the content and must not show behind the phone's status bar.
  content: { flex: 1, paddingTop: HEADER_HEIGHT, overflow: 'hidden' },
  // Over the panels, too.
  shield: { zIndex: 2, top: HEADER_HEIGHT },
  map: { flex: 1, marginBottom: drawerHeights.behindMap },
});
