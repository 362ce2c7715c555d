import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { isError: boolean };

export const testIds = { selectionErrorView: 'SelectionError:View' } as const;

/** Asks for the choice that is missing. */
export function SelectionError({ isError }: Props) {
  if (!isError) return null;
  return (
    <View accessibilityRole="alert" style={styles.row} testID={testIds.selectionErrorView}>
      <Icon name="alertCircle" colorName="error" size={18} />
      <Text type="mediumBold" color="error" style={styles.text}>
        {localizeString('serviceTypeSelect.selectError')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  text: { flex: 1 },
});
