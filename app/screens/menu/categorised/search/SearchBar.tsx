import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/inputs/RoundedInput';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  searchText: string;
  setSearchText: (text: string) => void;
  closeSearch: () => void;
};

export const testIds = {
  textInput: 'SearchBar:TextInput',
  cancelButton: 'SearchBar:CancelButton',
} as const;

/** Where the customer types what to find on the menu, from the moment that it shows. */
export function SearchBar({ searchText, setSearchText, closeSearch }: Props) {
  const placeholder = localizeString('CategorisedMenu.searchBarPlaceholder');
  return (
    <View style={styles.bar}>
      <RoundedInputContainer style={styles.field}>
        <Icon name="search" size={16} />
        <RoundedInputText
          autoFocus
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="search"
          value={searchText}
          onChangeText={setSearchText}
          pl={2}
          testID={testIds.textInput}
        />
      </RoundedInputContainer>
      <BaseLink
        type="medium"
        linkText={localizeString('CategorisedMenu.searchBarCancelText')}
        onPress={closeSearch}
        testID={testIds.cancelButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  field: { flex: 1, width: undefined },
});
