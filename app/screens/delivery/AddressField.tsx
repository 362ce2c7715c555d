import type { RefObject } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import {
  AutocompleteDropdownWrapper,
  type AutocompleteController,
} from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  ref: RefObject<AutocompleteController | null>;
  onFocus: () => void;
  onSearch: (text: string) => void;
  onSelect: (id: string) => void;
  /** Whether the keyboard is closed, which leaves more room for the suggestions. */
  isKeyboardHidden: boolean;
};

export const testIds = {
  label: 'DeliveryAddress:TextInputLabel',
  autoCompleteDropdownTextInput: 'AutocompleteDropdown:TextInput',
  autoCompleteSelect: 'AutocompleteDropdown:SelectDropDownText',
} as const;

/** Where a postcode or address is typed and picked from what it suggests. */
export function AddressField({ ref, onFocus, onSearch, onSelect, isKeyboardHidden }: Props) {
  const { height } = useWindowDimensions();
  const { trackEvent } = useEventTracker();
  const {
    accurateSearchedAddresses,
    foundSearchedAddresses,
    isAddressUnknown,
    resetAddressSuggestionList,
  } = useFindRestaurantStore();
  const listed =
    accurateSearchedAddresses.length > 0 ? accurateSearchedAddresses : foundSearchedAddresses;

  function trackSearch() {
    trackEvent(events.searchBar, {
      actionName: actions.searchAndResultVexaDeliveryActions.enterDeliveryAddress,
      charCount: useFindRestaurantStore.getState().addressQuery.length,
    });
  }

  return (
    <>
      <Text type="small" style={styles.label} testID={testIds.label}>
        {localizeString('deliveryAddress.textInputLabel')}
      </Text>
      <AutocompleteDropdownWrapper
        ref={ref}
        items={listed.map(({ id, title = '' }) => ({ id: String(id), title }))}
        renderItem={({ title }) => (
          <Text type="medium" testID={testIds.autoCompleteSelect}>
            {title}
          </Text>
        )}
        onChangeText={onSearch}
        onSelectItem={({ id }) => onSelect(id)}
        onFocus={() => {
          resetAddressSuggestionList();
          trackEvent(events.deliverySearchbar);
          onFocus();
        }}
        onBlur={trackSearch}
        closeOnBlur={false}
        onClearIconPress={() => onSearch('')}
        placeholder={localizeString('deliveryAddress.textInputPlaceholder')}
        emptyResultText={
          isAddressUnknown ? localizeString('addressSearch.noAddressFound') : undefined
        }
        suggestionsListMaxHeight={height * (isKeyboardHidden ? 0.64 : 0.3)}
        containerStyle={styles.field}
        testID={testIds.autoCompleteDropdownTextInput}
      />
    </>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: spacing.xSmall, marginBottom: 4, marginHorizontal: spacing.medium },
  field: { marginHorizontal: spacing.medium },
});
