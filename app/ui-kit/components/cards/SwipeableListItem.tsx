import { useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { DeleteButton } from '#/ui-kit/components/buttons/DeleteButton';
import { createRowSwipe } from '#/ui-kit/components/cards/createRowSwipe';
import { onBrowserPress, ownBrowserSwipes } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  children?: ReactNode;
  onPress?: () => void;
  onDelete?: () => void;
  deleteText?: string;
  /** The name of the row's content; screen readers say it after `deleteText`. */
  name?: string;
  isMuted?: boolean;
  backgroundColor?: AnyColorName;
  testID?: string;
};

/**
 * A row with a delete button, which a swipe to the left uncovers. An open row stays open, even
 * after deleting: in a list, give rows stable keys, or the next row would show open.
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
  // The button is only added when a swipe starts, so that long lists scroll smoothly.
  const [hasButton, setHasButton] = useState(false);
  const [swipe] = useState(() => createRowSwipe(() => setHasButton(true)));
  const deletion = [deleteText, name].filter(Boolean).join(' ');
  return (
    <View ref={ownBrowserSwipes} {...swipe.panHandlers} style={styles.ground} testID={testID}>
      {hasButton ? (
        <View style={styles.button}>
          <DeleteButton progress={swipe.progress} text={deleteText} onPress={onDelete} />
        </View>
      ) : null}
      <Animated.View style={hasButton && { transform: [{ translateX: swipe.translateX }] }}>
        <Pressable
          accessibilityRole={onPress ? 'button' : undefined}
          // Screen readers can't swipe, but offer this in their menu of actions.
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
    // A browser handles vertical scrolling here, and leaves horizontal movement to the swipe.
    ...{ touchAction: 'pan-y', userSelect: 'none' },
  },
  button: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  row: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  muted: { opacity: 0.7 },
  // Only the keyboard can focus this button; its focus ring surrounds the whole row.
  keyed: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
