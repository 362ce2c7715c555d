import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  address: Pick<CustomerAddress, 'summaryline'>;
  onPress?: () => void;
  /** Gives the row a delete button, which hands back the address's line. */
  onDelete?: (summaryline?: string) => void;
  testID?: string;
};

export const testIds = { manuallyAddAddressPressable: 'AddressSearch:ManualPressable' } as const;

/** An address that an order went to lately. */
export function RecentAddressCard({ address, onPress, onDelete, testID }: Props) {
  const { summaryline } = address;
  return (
    // Side by side, as screen readers pass over a button inside another.
    <View style={styles.row}>
      <Pressable
        accessibilityRole="menuitem"
        onPress={onPress}
        style={styles.address}
        pressStyle={styles.pressed}
        testID={testID}
      >
        <Icon name="point" width={12} height={18} />
        <Text type="medium" numberOfLines={2} style={styles.line}>
          {summaryline}
        </Text>
      </Pressable>
      {onDelete ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={localizeString('addressBook.deleteAddressText')}
          onPress={() => onDelete(summaryline)}
          style={styles.delete}
          testID={testIds.manuallyAddAddressPressable}
        >
          <Icon name="modalSmallClose" width={12} height={18} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 48,
    paddingVertical: spacing.xSmall,
    paddingHorizontal: spacing.medium,
  },
  pressed: { backgroundColor: colors.lightGray },
  line: { flex: 1 },
  delete: { padding: 15 },
});
