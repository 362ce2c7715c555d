import { StyleSheet, View } from 'react-native';

import { useSpoken } from '#/core/device/useSpoken';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { errorText?: string };

/** Why a form was refused as a whole. */
export function FormError({ errorText }: Props) {
  useSpoken(errorText);
  if (!errorText) return null;
  return (
    <View role="alert" style={styles.row}>
      <Icon name="newErrorOutline" colorName="error" size={20} />
      <Text type="small" color="error" style={styles.text}>
        {errorText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 8 },
  text: { flex: 1 },
});
