import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { MenuSearchField } from '#/screens/menu/MenuSearchField';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  searchText: string;
  setSearchText: (text: string) => void;
  closeSearch: () => void;
};

export const testIds = {
  textInput: 'SearchBar:TextInput',
  cancelButton: 'SearchBar:CancelButton',
} as const;

/** The search of the menu, ready to type in as soon as it shows. */
export function SearchBar({ searchText, setSearchText, closeSearch }: Props) {
  return (
    <View style={styles.bar}>
      <MenuSearchField
        autoFocus
        placeholder={localizeString('CategorisedMenu.searchBarPlaceholder')}
        searchText={searchText}
        onTextChanged={setSearchText}
        style={styles.field}
        testID={testIds.textInput}
      />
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
    gap: spacing.medium,
    paddingVertical: spacing.xSmall,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.white,
  },
  field: { flex: 1, width: undefined },
});
