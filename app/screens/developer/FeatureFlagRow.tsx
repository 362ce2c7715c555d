import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';

import type { FeatureFlagOverride } from '#/core/config/features/featureFlagOverrideStore';
import { OnOffButton } from '#/screens/developer/OnOffButton';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  flag: FeatureFlagOverride;
  position: number;
  onToggle: (position: number) => void;
  onDelete: (position: number) => void;
};

/** An override with its switch; a swipe to the left uncovers the button that deletes it. */
export function FeatureFlagRow({ flag, position, onToggle, onDelete }: Props) {
  const deletion = `Delete ${flag.key}`;
  const isSwiping = useRef(false);
  const begin = () => {
    isSwiping.current = true;
  };
  // After a swipe, a browser also reports a press when the mouse is released.
  const end = () => void setTimeout(() => (isSwiping.current = false));

  function toggle() {
    if (!isSwiping.current) onToggle(position);
  }

  return (
    <Swipeable
      friction={2}
      overshootRight={false}
      onSwipeableOpenStartDrag={begin}
      onSwipeableCloseStartDrag={begin}
      onSwipeableWillOpen={end}
      onSwipeableWillClose={end}
      renderRightActions={(_progress, _translation, row) => (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={deletion}
          onPress={() => onDelete(position)}
          // In a browser, the Tab key reaches the button while the row still covers it.
          onFocus={row.openRight}
          onBlur={row.close}
          style={styles.delete}
          testID={`FeatureFlag:DeleteOneButton:${position}`}
        >
          <Text color="white">Delete</Text>
        </Pressable>
      )}
    >
      <View style={styles.row}>
        {/* Browsers break a long name of one word only inside a view. */}
        <View style={styles.key}>
          <Text type="largeBold" testID={`FeatureFlag:RowKey:${position}`}>
            {flag.key}
          </Text>
        </View>
        <OnOffButton
          isEnabled={flag.isEnabled}
          accessibilityLabel={flag.key}
          // Screen readers can't swipe, so they offer this in their menu of actions.
          accessibilityActions={[{ name: 'delete', label: deletion }]}
          onAccessibilityAction={() => onDelete(position)}
          onPress={toggle}
          testID={`FeatureFlag:ToggleButton:${position}`}
        />
      </View>
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 56,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.xSmall,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
  },
  key: { flex: 1 },
  delete: {
    justifyContent: 'center',
    paddingHorizontal: spacing.large,
    backgroundColor: colors.secondary,
  },
});
