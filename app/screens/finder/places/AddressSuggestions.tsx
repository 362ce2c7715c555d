/*
 * Lists the suggested places as options to press and hands the chosen description, with its
 * position, to the parent.
 */
import { View } from 'react-native';

import type { PlaceSuggestion } from '#/restaurants/addresses/locationDocuments';
import { SearchOption } from '#/screens/finder/places/SearchOption';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  locationSuggestions?: PlaceSuggestion[];
  /**
   * The literal false marks these as fresh suggestions, so one handler can serve recent searches
   * too and tell them apart.
   */
  selectAddressSuggestion: (description: string, index: number, isRecent: false) => void;
};

export const testIds = {
  addressSuggestionsContainer: 'addressSuggestions:View',
  addressSuggestion: 'addressSuggestions:Pressable',
} as const;

/** The places that match what was typed. */
export function AddressSuggestions({ locationSuggestions, selectAddressSuggestion }: Props) {
  // Missing and empty suggestions both draw nothing, so no lone divider is left behind.
  if (!locationSuggestions?.length) return null;
  return (
    <View testID={testIds.addressSuggestionsContainer}>
      <Divider />
      {locationSuggestions.map(({ placeId, description }, index) => (
        <SearchOption
          key={placeId}
          onPress={() => selectAddressSuggestion(description, index, false)}
          testID={testIds.addressSuggestion}
        >
          <Text>{description}</Text>
        </SearchOption>
      ))}
    </View>
  );
}
