import type { ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { keepsFieldFocused } from '#/ui-kit/components/layout/browserKeys';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { getBoxShadow } from '#/ui-kit/theme/shadows';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

export type Suggestion = { id: string; title: string };

type Props<Item extends Suggestion> = {
  id: string;
  items: Item[];
  /** The id of the item that the arrow keys have marked. */
  markedId?: string;
  renderItem: (item: Item) => ReactNode;
  onPress: (item: Item) => void;
  emptyResultText?: string;
  maxHeight: number;
};

const isWeb = Platform.OS === 'web';
// React Native's types lack this role, which only browsers know.
const listbox: object = isWeb ? { role: 'listbox' } : {};

function bringIntoView(row: View | null) {
  // Only browsers have this function, and only their keyboard marks rows.
  (row as unknown as HTMLElement | null)?.scrollIntoView?.({ block: 'nearest' });
}

/** The suggestions of an autocomplete field, one in each row. */
export function SuggestionList<Item extends Suggestion>({
  id,
  items,
  markedId,
  renderItem,
  onPress,
  emptyResultText,
  maxHeight,
}: Props<Item>) {
  return (
    <View style={[styles.list, { maxHeight }]} {...keepsFieldFocused}>
      <ScrollView
        id={id}
        {...(items.length > 0 && listbox)}
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
      >
        {items.map((item) => (
          <Pressable
            key={item.id}
            id={`${id}${item.id}`}
            role={isWeb ? 'option' : 'button'}
            aria-selected={item.id === markedId}
            // In a browser the arrow keys mark rows while the focus stays in the field.
            focusable={!isWeb}
            onPress={() => onPress(item)}
            style={[styles.row, item.id === markedId && styles.marked]}
          >
            <View ref={item.id === markedId ? bringIntoView : undefined}>{renderItem(item)}</View>
          </Pressable>
        ))}
        {items.length === 0 ? (
          <Text type="medium" aria-live="polite" style={styles.empty}>
            {emptyResultText}
          </Text>
        ) : null}
      </ScrollView>
      {/* A choice can replace the list with new suggestions in the same place. */}
      <DoubleTapShield key={items.map((item) => item.id).join()} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.lighterGray2,
    borderRadius: borderRadius.xs,
    ...getBoxShadow(),
  },
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.small,
    paddingVertical: spacing.xSmall,
  },
  marked: { backgroundColor: colors.lighterGray2 },
  empty: { padding: spacing.small },
});
