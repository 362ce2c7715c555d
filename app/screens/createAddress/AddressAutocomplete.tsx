import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { localizeString } from '#/core/texts/localizeString';
import { useExpandSuggestion } from '#/ordering/addresses/useExpandSuggestion';
import { useLookUpAlert } from '#/ordering/addresses/useLookUpAlert';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { AddressResultRow } from '#/screens/createAddress/AddressResultRow';
import {
  AutocompleteDropdownWrapper,
  type AutocompleteController,
} from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';

type Props = { onSelectAddress: (address: CustomerAddress) => void };

export const testIds = { textInput: 'AddressAutocomplete:TextInput' } as const;

/** A field that leads from a few typed letters to a full address. */
export function AddressAutocomplete({ onSelectAddress }: Props) {
  const field = useRef<AutocompleteController>(null);
  const { height } = useWindowDimensions();
  const isKeyboardHidden = useIsKeyboardOpen() === false;
  const alertOfFailure = useLookUpAlert();
  const {
    foundAddresses,
    foundAccurateAddresses,
    isAddressUnknown,
    resetAddressSuggestionList,
    searchForAddress,
    selectCustomerAddress,
  } = useFindDeliveryAddressAndStore();
  const listed = foundAccurateAddresses.length > 0 ? foundAccurateAddresses : foundAddresses;

  /** What was typed, until an address is chosen. */
  const typed = useRef('');

  async function search(text: string) {
    typed.current = text;
    // Searches everywhere, not only in the street that was opened before.
    alertOfFailure(await searchForAddress(text, ''));
  }

  function startAnew() {
    resetAddressSuggestionList();
    // Repeats the last search, without a second alert if it fails again.
    if (typed.current) void searchForAddress(typed.current, '');
  }

  function selectFull(address: CustomerAddress) {
    typed.current = '';
    field.current?.setText(address.summaryline ?? '');
    field.current?.close();
    void selectCustomerAddress(address);
    onSelectAddress(address);
  }
  const expandSuggestion = useExpandSuggestion(selectFull);

  function select(address: CustomerAddress) {
    if (address.accurate) {
      selectFull(address);
    } else {
      field.current?.open();
      void expandSuggestion(address);
    }
  }

  return (
    <AutocompleteDropdownWrapper
      ref={field}
      items={listed.map((address) => ({
        id: String(address.id),
        title: address.title ?? '',
        address,
      }))}
      renderItem={(item) => <AddressResultRow item={item} />}
      onChangeText={(text) => void search(text)}
      onSelectItem={({ address }) => select(address)}
      onFocus={startAnew}
      closeOnBlur={foundAddresses.length === 0}
      placeholder={localizeString('addressSearch.searchInputPlaceholder')}
      emptyResultText={
        isAddressUnknown ? localizeString('addressSearch.noAddressFound') : undefined
      }
      suggestionsListMaxHeight={height * (isKeyboardHidden ? 0.64 : 0.3)}
      testID={testIds.textInput}
    />
  );
}
