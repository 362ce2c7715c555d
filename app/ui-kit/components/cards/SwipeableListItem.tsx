import { useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { DeleteButton } from '#/ui-kit/components/buttons/DeleteButton';
import { createRowSwipe } from '#/ui-kit/components/cards/createRowSwipe';
import { onBrowserPress } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  children?: ReactNode;
  onPress?: () => void;
  onDelete?: () => void;
  deleteText?: string;
  /** What is deleted, in words: said after `deleteText` to those who don't see the row. */
  name?: string;
  isMuted?: boolean;
  backgroundColor?: AnyColorName;
  testID?: string;
};

/**
 * A row that a swipe to the left opens, uncovering what deletes it. It stays open after that: give
 * rows in a list stable keys, or the next one takes its place opened.
 */
export function SwipeableListItem({
  children,
  onPress,
  onDelete,
  deleteText,
  name,
  isMuted = false,
  backgroundColor = 'white',
  testID,
}: Props) {
  // Long lists scroll more smoothly when only the rows that need the button have one.
  const [hasButton, setHasButton] = useState(false);
  const [swipe] = useState(() => createRowSwipe(() => setHasButton(true)));
  const deletion = [deleteText, name].filter(Boolean).join(' ');
  return (
    <View {...swipe.panHandlers} style={styles.ground} testID={testID}>
      {hasButton ? (
        <View style={styles.button}>
          <DeleteButton progress={swipe.progress} text={deleteText} onPress={onDelete} />
        </View>
      ) : null}
      <Animated.View style={hasButton && { transform: [{ translateX: swipe.translateX }] }}>
        <Pressable
          accessibilityRole={onPress ? 'button' : undefined}
          // Swiping is no way for a screen reader, which offers this in its menu of actions.
          accessibilityActions={[{ name: 'delete', label: deletion }]}
          onAccessibilityAction={() => onDelete?.()}
          onPress={() => swipe.press(onPress)}
        >
          <View
            style={[
              styles.row,
              isMuted && styles.muted,
              { backgroundColor: themeColor(backgroundColor) },
            ]}
          >
            {children}
          </View>
        </Pressable>
        {Platform.OS === 'web' ? (
          <View
            accessibilityRole="button"
            accessibilityLabel={deletion}
            tabIndex={0}
            {...onBrowserPress(() => onDelete?.())}
            onFocus={() => {
              setHasButton(true);
              swipe.settle(true);
            }}
            onBlur={() => swipe.settle(false)}
            style={styles.keyed}
          />
        ) : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: {
    overflow: 'hidden',
    // Lets a browser scroll the list from here, and leaves the way to the sides to the swipe.
    ...{ touchAction: 'pan-y', userSelect: 'none' },
  },
  button: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  row: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  muted: { opacity: 0.7 },
  // Only keys reach it. The ring that browsers draw around it lies around the row.
  keyed: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
