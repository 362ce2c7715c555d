import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/inputs/RoundedInput';
import { colors } from '#/ui-kit/theme/theme';

type Props = { searchText: string; onTextChanged: (text: string) => void };

export const testIds = {
  textInput: 'MenuSearchBar:TextInput',
  cancelIcon: 'MenuSearchBar:CancelIcon',
} as const;

/** Where the customer types what to find on the menu. */
export function MenuSearchBar({ searchText, onTextChanged }: Props) {
  const placeholder = localizeString('orderMenuScreen.searchBarPlaceholder');
  return (
    <View style={styles.bar}>
      <RoundedInputContainer>
        <Icon name="search" size={16} />
        <RoundedInputText
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="search"
          value={searchText}
          onChangeText={onTextChanged}
          pl={2}
          testID={testIds.textInput}
        />
        {searchText ? (
          <Icon
            name="close"
            colorName="darkGray"
            accessibilityLabel={localizeString('accessibility.clear')}
            onPress={() => onTextChanged('')}
            testID={testIds.cancelIcon}
          />
        ) : null}
      </RoundedInputContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    height: 50,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
});
