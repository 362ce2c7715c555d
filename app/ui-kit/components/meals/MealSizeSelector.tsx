import { StyleSheet, Text, View } from 'react-native';

import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { ExtraPriceForLargeText } from '#/ui-kit/components/meals/ExtraPriceForLargeText';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { fonts } from '#/ui-kit/theme/theme';

export type MealSizeOption<Value> = { value: Value; label: string };

type Props<Value> = {
  options: readonly MealSizeOption<Value>[];
  selectedOption?: Value;
  onPressOption: (value: Value) => void;
  /** A colour value, not a theme name; the same for `secondaryColor`. */
  primaryColor?: string;
  secondaryColor?: string;
  /** How much more a large meal costs, as a formatted price. */
  extraPriceForLarge?: string | null;
  /** The sentence for that price, with a placeholder in braces. */
  extraPriceForLargeText?: string;
};

export const MealSizeSelectorButtonTestId = 'MealSizeSelector:MealSizeSelectorButton';

/** A bar with one button for each level of a meal. */
export function MealSizeSelector<Value>({
  options,
  selectedOption,
  onPressOption,
  primaryColor = 'black',
  secondaryColor = 'ivory',
  extraPriceForLarge,
  extraPriceForLargeText,
}: Props<Value>) {
  return (
    <View
      accessibilityRole="radiogroup"
      style={[styles.bar, { borderColor: primaryColor, backgroundColor: secondaryColor }]}
    >
      {options.map(({ value, label }) => {
        const isSelected = value === selectedOption;
        return (
          <RadioPressable
            key={`meal-size-${value}`}
            checked={isSelected}
            onPress={() => onPressOption(value)}
            style={[styles.option, { backgroundColor: isSelected ? primaryColor : secondaryColor }]}
            testID={`${MealSizeSelectorButtonTestId}-${value}`}
          >
            <Text style={[styles.label, { color: isSelected ? secondaryColor : primaryColor }]}>
              {label}
            </Text>
            {label === 'Large' && extraPriceForLarge ? (
              <ExtraPriceForLargeText
                price={extraPriceForLarge}
                text={extraPriceForLargeText}
                // Grey could hardly be read on the dark button.
                style={isSelected && { color: secondaryColor }}
              />
            ) : null}
          </RadioPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: '100%',
    // Grows with the phone's text size.
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 8,
    overflow: 'hidden',
  },
  option: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 4 },
  label: {
    ...fontStyle(fonts.roboto, 700),
    fontSize: 14,
    textAlign: 'center',
    paddingHorizontal: 4,
  },
});
