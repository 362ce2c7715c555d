import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Link } from '#/ui-kit/components/buttons/Link';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { link: 'MenuTooltipItem:FeeToolTipLinkText' } as const;

/** Says that a delivery costs more than its products, with a link to why. */
export function MenuTooltipItem({ onPress }: { onPress: () => void }) {
  const linkText = localizeString('deliveryAddress.feeTooltipTitle');
  return (
    <View style={styles.row}>
      <Icon name="information" size={16} />
      <Link
        type="small"
        translation={`${localizeString('deliveryAddress.feeTooltiptext')} ${linkText}`}
        linkText={linkText}
        onPress={onPress}
        testID={testIds.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
});
