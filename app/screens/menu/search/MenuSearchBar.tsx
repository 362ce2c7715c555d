import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { MenuSearchField } from '#/screens/menu/MenuSearchField';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = { searchText: string; onTextChanged: (text: string) => void };

export const SEARCH_BAR_HEIGHT = 50;

export const testIds = {
  textInput: 'MenuSearchBar:TextInput',
  cancelIcon: 'MenuSearchBar:CancelIcon',
} as const;

/** The search above the menu. */
export function MenuSearchBar({ searchText, onTextChanged }: Props) {
  return (
    <View style={styles.bar}>
      <MenuSearchField
        placeholder={localizeString('orderMenuScreen.searchBarPlaceholder')}
        searchText={searchText}
        onTextChanged={onTextChanged}
        testID={testIds.textInput}
      >
        {searchText ? (
          <Icon
            name="close"
            colorName="darkGray"
            accessibilityLabel={localizeString('accessibility.clear')}
            onPress={() => onTextChanged('')}
            testID={testIds.cancelIcon}
          />
        ) : null}
      </MenuSearchField>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    height: SEARCH_BAR_HEIGHT,
    paddingHorizontal: spacing.medium,
    backgroundColor: colors.white,
  },
});
