import { StyleSheet } from 'react-native';

import { Counter } from '#/ui-kit/components/choices/Counter';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { PressShield } from '#/ui-kit/components/layout/PressShield';
import { Text } from '#/ui-kit/components/texts/Text';
import { getHitSlop } from '#/ui-kit/theme/getHitSlop';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The upsell's name. */
  name: string;
  upsellQuantity?: number;
  max?: number;
  onAddPressed: () => void;
  onPlusPressed: () => void;
  onRemovePressed: () => void;
  addLabel: string;
  /** Shows a small button instead of the counter until the first one is added. */
  showAddButton: boolean;
};

export const testIds = { addButton: 'UpsellQuantity:AddUpsellItemButton' } as const;

/** Lets the customer choose how many of an upsell to add. */
export function UpsellQuantity({
  name,
  upsellQuantity = 0,
  max,
  onAddPressed,
  onPlusPressed,
  onRemovePressed,
  addLabel,
  showAddButton,
}: Props) {
  if (showAddButton && !upsellQuantity) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${addLabel} ${name}`}
        hitSlop={getHitSlop(addButtonHeight)}
        onPress={onAddPressed}
        style={[styles.end, styles.addPlace, styles.addButton]}
        pressStyle={styles.pressed}
        testID={testIds.addButton}
      >
        <Text type="small">{addLabel}</Text>
      </Pressable>
    );
  }
  return (
    <PressShield style={[styles.end, showAddButton && styles.addPlace]}>
      <Counter
        name={name}
        useIcons
        thin
        value={upsellQuantity}
        min={0}
        max={max}
        spacing={2}
        textType="large"
        iconSize={22}
        counterFontSize={14}
        onPressIncrease={onPlusPressed}
        onPressDecrease={onRemovePressed}
      />
    </PressShield>
  );
}

const addButtonHeight = 32;

const styles = StyleSheet.create({
  end: { alignSelf: 'flex-end' },
  // The counter is as high as the button was, or the next row would move under the finger.
  addPlace: { justifyContent: 'center', height: addButtonHeight },
  addButton: {
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
    borderWidth: 1,
    borderRadius: borderRadius.smallB,
    borderColor: colors.black,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.lightGray },
});
