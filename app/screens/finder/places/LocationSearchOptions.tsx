import { StyleSheet, View } from 'react-native';

import type { PlaceSuggestion } from '#/restaurants/addresses/locationDocuments';
import { AddressSuggestions } from '#/screens/finder/places/AddressSuggestions';
import { LocationOption } from '#/screens/finder/places/LocationOption';
import { RecentSearches } from '#/screens/finder/places/RecentSearches';
import { keepsFieldFocused } from '#/ui-kit/components/layout/browserKeys';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';
import { spacing } from '#/ui-kit/theme/theme';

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
    <View accessibilityRole="menu" style={styles.panel} {...keepsFieldFocused}>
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
      {/* An answer can put another place under a finger that is on its way. */}
      <DoubleTapShield key={locationSuggestions.map(({ placeId }) => placeId).join()} />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { paddingVertical: spacing.xSmall } });
