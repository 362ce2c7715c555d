import { StyleSheet, View as PlainView } from 'react-native';

import { FeeToolTipItem } from '#/ordering/orderTotal/FeeToolTipItem';
import { View } from '#/ui-kit/components/layout/View';
import { Text, type TextProps } from '#/ui-kit/components/texts/Text';
import type { Length } from '#/ui-kit/theme/lengths';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  text: string;
  /** Ready to show, and part of the label. */
  price?: string;
  /** Ready to show, at the end of the line. */
  feeAmount?: string;
  enableToolTip?: boolean;
  /** What the tooltip explains. */
  feeType?: string;
  textType?: TextProps['type'];
  textColor?: AnyColorName;
  padding?: Length;
  margin?: Length;
};

export const testIds = {
  feeText: 'FeeSection:Text',
  feeAmount: 'FeeSection:Amount',
} as const;

/** One line of what an order costs. */
export function FeeSection({
  text,
  price,
  feeAmount,
  enableToolTip = false,
  feeType = text,
  textType = 'medium',
  textColor,
  padding = 3,
  margin = 1,
}: Props) {
  return (
    <View px={padding} my={margin} style={styles.line}>
      <PlainView style={styles.label}>
        <Text type={textType} color={textColor} style={styles.text} testID={testIds.feeText}>
          {price ? `${text} + ${price}` : text}
        </Text>
        {enableToolTip ? <FeeToolTipItem feeType={feeType} label={text} /> : null}
      </PlainView>
      {feeAmount ? (
        <Text type={textType} textTransform="none" color={textColor} testID={testIds.feeAmount}>
          {feeAmount}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.xSmall },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
