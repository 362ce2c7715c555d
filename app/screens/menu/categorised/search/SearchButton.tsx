import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';

type Props = { onPress: () => void };

export const testIds = { button: 'SearchButton:CategorisedMenuScreen' } as const;

/** Opens the search of the menu from its header. */
export function SearchButton({ onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('CategorisedMenu.searchBarPlaceholder')}
      onPress={onPress}
      style={styles.touchArea}
      testID={testIds.button}
    >
      <Icon name="search" size={18} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ touchArea: { padding: 15 } });
