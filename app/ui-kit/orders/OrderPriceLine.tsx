import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  description: string;
  /** The formatted amount. */
  value?: string;
  emphasis?: boolean;
  color?: AnyColorName;
};

/** One amount of an order's bill. */
export function OrderPriceLine({ description, value, emphasis = false, color }: Props) {
  return (
    <View style={styles.row}>
      <Text type="medium" color={color} style={styles.description}>
        {description}
      </Text>
      {value ? (
        <Text type={emphasis ? 'subtitle' : 'large'} textTransform="none" color={color}>
          {value}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.xSmall },
  description: { flex: 1 },
});
