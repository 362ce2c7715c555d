import { StyleSheet, Text, type LayoutChangeEvent } from 'react-native';

import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { colors } from '#/ui-kit/theme/theme';

export type ToggleOption<Value> = { value: Value; label: string };

type Props<Value> = {
  option: ToggleOption<Value>;
  isSelected: boolean;
  onChange: (value: Value) => void;
  isFirst?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** One of the two options of a `Toggle`. */
export function ToggleItem<Value>({
  option,
  isSelected,
  onChange,
  isFirst,
  onLayout,
}: Props<Value>) {
  return (
    <RadioPressable
      checked={isSelected}
      hitSlop={8}
      onLayout={onLayout}
      onPress={() => {
        if (!isSelected) onChange(option.value);
      }}
      style={isFirst && styles.first}
    >
      <Text style={[styles.label, isSelected && styles.selected]}>{option.label}</Text>
    </RadioPressable>
  );
}

const styles = StyleSheet.create({
  first: { marginRight: 10 },
  label: {
    color: colors.black,
    fontSize: 12,
    fontWeight: 'bold',
    lineHeight: 30,
    paddingLeft: 10,
    paddingRight: 10,
  },
  selected: { color: colors.white },
});
