import { Platform, StyleSheet, View } from 'react-native';

import type { PlaceSuggestion } from '#/restaurants/addresses/locationDocuments';
import { AddressSuggestions } from '#/screens/finder/places/AddressSuggestions';
import { LocationOption } from '#/screens/finder/places/LocationOption';
import { RecentSearches } from '#/screens/finder/places/RecentSearches';

type Props = {
  locationServicesPermitted: boolean;
  locationSuggestions: PlaceSuggestion[];
  recents: string[];
  /** In place of the recent searches. */
  showSuggestions: boolean;
  onPressUseMyLocation: () => void;
  onPressEnableMyLocation: () => void;
  onAddressSelect: (text: string, index: number, isRecent?: boolean) => void;
};

// In a browser the press would first take the focus from the search box, with which the panel goes.
const keepFocus =
  Platform.OS === 'web'
    ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() }
    : undefined;

/** Where to search: here, or at a place that was typed now or before. */
export function LocationSearchOptions({
  locationServicesPermitted,
  locationSuggestions,
  recents,
  showSuggestions,
  onPressUseMyLocation,
  onPressEnableMyLocation,
  onAddressSelect,
}: Props) {
  return (
    <View style={styles.panel} {...keepFocus}>
      <LocationOption
        disabled={!locationServicesPermitted}
        onPressUseLocation={onPressUseMyLocation}
        onPressEnableMyLocation={onPressEnableMyLocation}
      />
      {showSuggestions ? (
        <AddressSuggestions
          locationSuggestions={locationSuggestions}
          selectAddressSuggestion={onAddressSelect}
        />
      ) : (
        <RecentSearches recents={recents} selectRecentAddress={onAddressSelect} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { paddingVertical: 8 } });
