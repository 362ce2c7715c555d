/*
 * Lays out the finder's top bar: an optional back arrow, the location field and the filter button
 * with its count. It keeps no state; the parent passes the field's props through and handles the
 * presses.
 */
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { testIds } from '#/navigation/header/NavBackButton';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { LocationInput } from '#/ui-kit/components/inputs/LocationInput';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';
import { colors, spacing } from '#/ui-kit/theme/theme';

/**
 * Also the offset at which the sliding panel starts and the screen's content begins, so all of
 * them move together.
 */
export const HEADER_HEIGHT = 60;

/**
 * The field's own onPress is left out because the header uses it for clearInputField.
 */
type Props = Omit<PlatformTextInputProps, 'onPress'> & {
  onFilterPress: () => void;
  numberOfFiltersSelected: number;
  disableFilter: boolean;
  /**
   * Without it no arrow is drawn.
   */
  onBackPress?: () => void;
  clearInputField: () => void;
};

/** The search box between the ways back and to the filters. */
export function SearchHeader({
  onFilterPress,
  numberOfFiltersSelected,
  disableFilter,
  onBackPress,
  clearInputField,
  ...input
}: Props) {
  // The caller's props are spread first, so the search key and the clearing press win over them.
  // The count ignores the phone's font scaling because its badge has a fixed size, and at 0 there
  // is no badge.
  return (
    <View style={styles.header}>
      {onBackPress ? (
        <Icon
          name="arrowLeft"
          accessibilityLabel={localizeString('loyalty.goBack')}
          onPress={onBackPress}
          testID={testIds.navBackButton}
        />
      ) : null}
      <View style={styles.input}>
        <LocationInput {...input} returnKeyType="search" onPress={clearInputField} />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizeString('findARestaurant.filterBy')}
        disabled={disableFilter}
        hitSlop={getHitSlop(24)}
        onPress={onFilterPress}
      >
        <Icon name="filter" disabled={disableFilter} />
        {numberOfFiltersSelected > 0 ? (
          <View style={styles.badge}>
            <Text style={styles.count} maxFontSizeMultiplier={1}>
              {numberOfFiltersSelected}
            </Text>
          </View>
        ) : null}
      </Pressable>
    </View>
  );
}

/**
 * The zIndex keeps the header above the panels that slide out from behind it. A radius of 7 on a
 * side of 14 makes the badge a circle, and the line height of 14 centres the number in it.
 */
const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    height: HEADER_HEIGHT,
    paddingHorizontal: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
    backgroundColor: colors.white,
  },
  input: { flex: 1 },
  badge: {
    position: 'absolute',
    top: -6,
    left: 17,
    alignItems: 'center',
    justifyContent: 'center',
    width: 14,
    height: 14,
    borderRadius: 7,
    backgroundColor: colors.primary,
  },
  count: { fontSize: 8, lineHeight: 14, fontWeight: 'bold', color: colors.white },
});
