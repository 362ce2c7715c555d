import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useCreateAddress } from '#/ordering/CreateAddressProvider';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { AddressAutocomplete } from '#/screens/createAddress/AddressAutocomplete';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Text } from '#/ui-kit/components/texts/Text';
import { KeyboardCloser } from '#/ui-kit/forms/KeyboardCloser';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { manualPressable: 'AddressSearch:ManualPressable' } as const;

/** Looks up a new address for the address book. */
export function AddressSearchScreen() {
  const navigation = useNavigation();
  const { trackEvent } = useEventTracker();
  const { enableManualAddressEntry } = useConfig();
  const { addPostcoderAddress } = useCreateAddress();
  const isNothingFound = useFindRestaurantStore(
    ({ addressQuery, foundSearchedAddresses }) =>
      addressQuery !== '' && foundSearchedAddresses.length === 0,
  );
  const [offersManualEntry, setOffersManualEntry] = useState(false);
  const [located, setLocated] = useState<CustomerAddress>();

  // Once offered, the manual entry stays, whatever is found later.
  if (enableManualAddressEntry && isNothingFound && !offersManualEntry) setOffersManualEntry(true);

  async function goOnWith(address: CustomerAddress) {
    trackEvent(events.addressSearchSelected);
    setLocated(address);
    const isStillWanted = await addPostcoderAddress(address);
    setLocated((current) => (current === address ? undefined : current));
    if (isStillWanted && navigation.isFocused()) navigation.navigate(ScreenNames.mapPinLocation);
  }

  function enterManually() {
    trackEvent(events.manual_add_address_link);
    navigation.navigate(ScreenNames.manualAddressEntry);
  }

  return (
    <KeyboardCloser style={styles.screen}>
      <Text type="small" style={styles.label}>
        {localizeString('addressSearch.searchInputLabel')}
      </Text>
      <AddressAutocomplete onSelectAddress={(address) => void goOnWith(address)} />
      {offersManualEntry ? (
        <View style={styles.link}>
          <BaseLink
            type="medium"
            linkText={localizeString('addressSearch.manualLinkText')}
            onPress={enterManually}
            testID={testIds.manualPressable}
          />
        </View>
      ) : null}
      {located ? (
        <View style={styles.waiting}>
          <Spinner size={70} colorName="success" />
        </View>
      ) : null}
    </KeyboardCloser>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: spacing.medium, backgroundColor: colors.ivory },
  label: { marginBottom: 4 },
  // Leaves room for the line that says that nothing was found.
  link: { alignItems: 'flex-start', marginTop: 56 },
  waiting: { alignItems: 'center', marginTop: spacing.medium },
});
