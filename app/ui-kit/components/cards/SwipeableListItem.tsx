import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';

import { DeleteButton } from '#/ui-kit/components/buttons/DeleteButton';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  children?: ReactNode;
  onPress?: () => void;
  onDelete?: () => void;
  deleteText?: string;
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
  isMuted = false,
  backgroundColor = 'white',
  testID,
}: Props) {
  return (
    <Swipeable
      friction={2}
      overshootRight={false}
      renderRightActions={(progress, _translation, row) => (
        <DeleteButton
          progress={progress}
          text={deleteText}
          onPress={onDelete}
          // The Tab key must not lead to something covered.
          onFocus={row.openRight}
          onBlur={row.close}
        />
      )}
      testID={testID}
    >
      <Pressable
        accessibilityRole={onPress ? 'button' : undefined}
        // Swiping is no way for a screen reader, which offers this in its menu of actions.
        accessibilityActions={[{ name: 'delete', label: deleteText }]}
        onAccessibilityAction={() => onDelete?.()}
        onPress={onPress}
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
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  muted: { opacity: 0.7 },
});
