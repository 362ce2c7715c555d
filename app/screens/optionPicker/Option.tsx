import { StyleSheet } from 'react-native';

import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { Text } from '#/ui-kit/components/texts/Text';
import type { PickerOption } from '#/ui-kit/forms/FormPicker';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  option: PickerOption;
  isSelected: boolean;
  onPressed?: (option: PickerOption) => void;
  showValue?: boolean;
  testID?: string;
};

export const testIds = {
  optionPressable: 'Pressable:Option',
  valueText: 'Text:ValueText',
} as const;

/** One row of the option picker. */
export function Option({
  option,
  isSelected,
  onPressed,
  showValue = false,
  testID = testIds.optionPressable,
}: Props) {
  const color = isSelected ? 'white' : 'black';
  return (
    <RadioPressable
      checked={isSelected}
      onPress={() => onPressed?.(option)}
      style={[styles.row, isSelected && styles.selected]}
      testID={testID}
    >
      <Text color={color} style={styles.label}>
        {option.label}
      </Text>
      {showValue ? (
        <Text color={color} style={styles.value} testID={testIds.valueText}>
          {option.value}
        </Text>
      ) : null}
    </RadioPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.medium,
    padding: spacing.medium,
    backgroundColor: colors.white,
  },
  selected: { backgroundColor: colors.darkestGray },
  label: { flexShrink: 1 },
  value: { flexShrink: 0 },
});
