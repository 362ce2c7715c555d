import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  active: 'Discount:ActiveText',
  deactivate: 'Discount:DeleteButton',
} as const;

type Props = { text: string; discountId: string; onDeactivate: () => void };

/** The discount that the member holds, and the way to give it up. */
export function ActiveInstance({ text, discountId, onDeactivate }: Props) {
  return (
    <View style={styles.block}>
      <View style={styles.row} testID={testIds.active}>
        <Icon name="checkedInTick" colorName="green" />
        <Text type="medium" fontWeight="bold" style={styles.text}>
          {text}
        </Text>
        <Text type="medium">{discountId}</Text>
      </View>
      <Button
        type="transparent"
        size="small"
        text="Deactivate discount"
        onPress={onDeactivate}
        testID={testIds.deactivate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.medium, alignItems: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  text: { flex: 1 },
});
