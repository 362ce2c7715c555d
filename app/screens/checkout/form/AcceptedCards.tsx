import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

const schemes = ['visa', 'mastercard'] as const;

export function AcceptedCards() {
  return (
    <View>
      <Text type="subtitle" accessibilityRole="header">
        {localizeString('checkout.acceptedPaymentTitle')}
      </Text>
      <View style={styles.row}>
        {schemes.map((scheme) => (
          <View key={scheme} style={styles.box}>
            <Icon name={scheme} size={35} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.xSmall, marginTop: spacing.xSmall },
  box: {
    paddingHorizontal: spacing.xSmall,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
});
