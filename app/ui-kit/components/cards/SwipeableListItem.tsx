import { useRef, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { DeleteButton, deleteButtonWidth } from '#/ui-kit/components/buttons/DeleteButton';
import { onBrowserKeyDown } from '#/ui-kit/components/layout/browserKeys';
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

/** Tells presses from swipes by mouse, at whose end a browser reports a press as well. */
function useMouseSwipe() {
  const wasSwiped = useRef(false);
  return {
    wasSwiped,
    noteSwipe: () => void (wasSwiped.current = Platform.OS === 'web'),
    onMouse:
      Platform.OS === 'web' ? { onMouseDown: () => void (wasSwiped.current = false) } : undefined,
  };
}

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
  const row = useRef<SwipeableMethods>(null);
  const { wasSwiped, noteSwipe, onMouse } = useMouseSwipe();
  // Long lists scroll more smoothly when only the rows that need the button have one.
  const [hasButton, setHasButton] = useState(false);
  const deletion = [deleteText, name].filter(Boolean).join(' ');
  return (
    <Swipeable
      ref={row}
      onSwipeableOpenStartDrag={() => {
        noteSwipe();
        setHasButton(true);
      }}
      onSwipeableCloseStartDrag={noteSwipe}
      friction={2}
      overshootRight={false}
      renderRightActions={(progress) =>
        hasButton ? (
          <DeleteButton progress={progress} text={deleteText} onPress={onDelete} />
        ) : (
          <View style={styles.roomForButton} />
        )
      }
      testID={testID}
    >
      <Pressable
        accessibilityRole={onPress ? 'button' : undefined}
        // Swiping is no way for a screen reader, which offers this in its menu of actions.
        accessibilityActions={[{ name: 'delete', label: deletion }]}
        onAccessibilityAction={() => onDelete?.()}
        {...onMouse}
        onPress={
          onPress &&
          (() => {
            if (!wasSwiped.current) onPress();
          })
        }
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
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={deletion}
          onPress={onDelete}
          onFocus={() => {
            setHasButton(true);
            row.current?.openRight();
          }}
          onBlur={() => row.current?.close()}
          {...pressesOnce}
          style={styles.keyed}
        />
      ) : null}
    </Swipeable>
  );
}

/** Keeps a key that is held down from pressing again and again. */
const pressesOnce = onBrowserKeyDown((event) => {
  if (event.repeat) event.preventDefault();
});

const styles = StyleSheet.create({
  // A swipe goes as far as this is wide.
  roomForButton: { width: deleteButtonWidth },
  row: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  muted: { opacity: 0.7 },
  // Only keys reach it. The ring that browsers draw around it lies around the row.
  keyed: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
