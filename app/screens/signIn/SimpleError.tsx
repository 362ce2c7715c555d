import { StyleSheet, View } from 'react-native';

import { useSpoken } from '#/core/device/useSpoken';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { message: string };

/** Why a sign-in was refused. */
export function SimpleError({ message }: Props) {
  useSpoken(message);
  return (
    <View role="alert" style={styles.row}>
      <Icon name="alertCircle" colorName="error" size={18} />
      <Text type="medium" fontWeight="bold" color="error" style={styles.text}>
        {message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
  text: { flex: 1 },
});
