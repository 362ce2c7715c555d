import { StyleSheet, View } from 'react-native';

import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { CheckboxInput } from '#/ui-kit/galleryOnly/inputs/CheckboxInput';
import { RadioInput } from '#/ui-kit/galleryOnly/inputs/RadioInput';
import { MenuItemListContainer } from '#/ui-kit/menu/menuContainers';
import { MenuListItemInner, type MenuListItemProps } from '#/ui-kit/menu/MenuListItem';
import { spacing } from '#/ui-kit/theme/theme';

type Props = MenuListItemProps & {
  isChecked?: boolean;
  /** Any text but "checkbox" gives a radio button. */
  type?: 'checkbox' | (string & {});
};

/** A product that can be chosen from a list. */
export function CheckableMenuListItem({
  isChecked = false,
  type = 'checkbox',
  isLastChild,
  backgroundColor,
  onPress,
  ...content
}: Props) {
  const isCheckbox = type === 'checkbox';
  const Input = isCheckbox ? CheckboxInput : RadioInput;
  return (
    <MenuItemListContainer
      isLastChild={isLastChild}
      backgroundColor={backgroundColor}
      onPress={onPress}
      accessibilityRole={isCheckbox ? 'checkbox' : 'radio'}
      aria-checked={isChecked}
      {...spaceBarPresses}
    >
      <View style={styles.input}>
        {/* Hidden, as screen readers and keyboards use the row itself. */}
        <Input checked={isChecked} onPress={onPress} aria-hidden tabIndex={-1} />
      </View>
      <MenuListItemInner {...content} />
    </MenuItemListContainer>
  );
}

const styles = StyleSheet.create({
  // The negative margin cancels the space below an input.
  input: {
    alignSelf: 'center',
    marginBottom: -spacing.medium,
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
});
