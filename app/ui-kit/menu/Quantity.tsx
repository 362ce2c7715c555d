import { StyleSheet, View } from 'react-native';

import { Counter, type CounterInputs } from '#/ui-kit/components/choices/Counter';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = CounterInputs & {
  title: string;
  /** Shows below the title. */
  calorieInfo?: string;
  onValueChange: (value: number) => void;
};

export const testIds = { quantityText: 'Text:QuantityText' } as const;

const phone = {
  title: { type: 'subtitle', fontSize: 16 },
  calories: { fontSize: 14, lineHeight: 20 },
  counter: { textType: 'medium', counterFontSize: 18, iconSize: 29, spacing: 2 },
} as const;

const large = {
  title: { type: 'titleLarge', fontSize: 30 },
  calories: { fontSize: 18, lineHeight: 26 },
  counter: { textType: 'titleLarge', counterFontSize: 42, iconSize: 50, spacing: 22 },
} as const;

/** Lets the customer choose how many of a product to order. */
export function Quantity({
  title,
  calorieInfo,
  isMobile = false,
  useIcons = true,
  max = 99,
  ...counter
}: Props) {
  const sizes = isMobile ? phone : large;
  return (
    <View
      style={[styles.row, calorieInfo ? styles.top : styles.centred, !isMobile && styles.inset]}
    >
      <View style={styles.texts}>
        <Text {...sizes.title}>{title}</Text>
        {calorieInfo ? (
          <Text
            {...sizes.calories}
            fontWeight={400}
            color="darkestGray"
            testID={testIds.quantityText}
          >
            {calorieInfo}
          </Text>
        ) : null}
      </View>
      <Counter {...sizes.counter} useIcons={useIcons} max={max} {...counter} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  top: { alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  inset: { marginLeft: spacing.medium, marginRight: spacing.medium },
  texts: { flexShrink: 1 },
});
