import { useRef, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { DeleteButton } from '#/ui-kit/components/buttons/DeleteButton';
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
  if (Platform.OS !== 'web') return { wasSwiped };

  const noteSwipe = () => void (wasSwiped.current = true);
  return {
    wasSwiped,
    onSwipe: { onSwipeableOpenStartDrag: noteSwipe, onSwipeableCloseStartDrag: noteSwipe },
    onMouse: { onMouseDown: () => void (wasSwiped.current = false) },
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
  const { wasSwiped, onSwipe, onMouse } = useMouseSwipe();
  const deletion = [deleteText, name].filter(Boolean).join(' ');
  return (
    <Swipeable
      ref={row}
      {...onSwipe}
      friction={2}
      overshootRight={false}
      renderRightActions={(progress) => (
        <DeleteButton progress={progress} text={deleteText} onPress={onDelete} />
      )}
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
          onFocus={() => row.current?.openRight()}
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
  row: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  muted: { opacity: 0.7 },
  // Only keys reach it. The ring that browsers draw around it lies around the row.
  keyed: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
