import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { MAX_ADDRESS_COUNT } from '#/core/member/maxAddressCount';
import { useMember } from '#/core/member/MemberProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { AddressCard } from '#/ordering/addresses/AddressCard';
import { AddressBookLoading } from '#/screens/account/AddressBookLoading';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

export const testIds = {
  add: 'Button:AddAddress',
  tooMany: 'Text:TooManyAddressesError',
} as const;

/** The member's saved addresses, to add to and to delete from. */
export function AddressBook() {
  const navigation = useNavigation();
  const { addresses, isAddressBookMissing } = useMember();
  const canAdd = addresses.length < MAX_ADDRESS_COUNT;

  if (isAddressBookMissing) return <AddressBookLoading />;
  return (
    <FlatList
      data={addresses}
      keyExtractor={({ addressId }) => addressId}
      renderItem={({ item }) => <AddressCard address={item} showDeleteText />}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.header}>
          <Text type="medium">{localizeString('addressBook.descriptiveText')}</Text>
          <View style={styles.button}>
            <TrackedButton
              name={events.start_adding_address}
              type="tertiary"
              size="small"
              text={localizeString('addressBook.addAddressButtonText')}
              textStyle={styles.buttonText}
              backgroundColor={canAdd ? 'black' : 'disabled'}
              disabled={!canAdd}
              onPress={() =>
                navigation.navigate(ScreenNames.createAddressStack, {
                  screen: ScreenNames.addressSearch,
                })
              }
              testID={testIds.add}
            />
          </View>
          {canAdd ? null : (
            // Known from the start, so that no screen reader interrupts with it.
            <ErrorLine role="none" type="small" fontWeight="bold" testID={testIds.tooMany}>
              {localizeString('addressBook.tooManyAddressesError')}
            </ErrorLine>
          )}
          <Divider />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { padding: spacing.medium },
  header: { gap: spacing.medium, marginBottom: spacing.medium },
  button: { alignItems: 'flex-start' },
  buttonText: { color: colors.white },
});
