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
  /** A colour value, no theme name; so is `secondaryColor`. */
  primaryColor?: string;
  secondaryColor?: string;
  /** What the large size costs more, already written as a price. */
  extraPriceForLarge?: string | null;
  /** The sentence around that price, which stands in it as a placeholder in braces. */
  extraPriceForLargeText?: string;
};

export const MealSizeSelectorButtonTestId = 'MealSizeSelector:MealSizeSelectorButton';

/** A bar of equal parts, one for each size of a meal. */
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
              <ExtraPriceForLargeText price={extraPriceForLarge} text={extraPriceForLargeText} />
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
    // Grows with large texts.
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
