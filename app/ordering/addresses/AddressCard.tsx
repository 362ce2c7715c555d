import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { ScreenNames } from '#/core/ScreenNames';
import { toUpperCase } from '#/core/texts/changeCase';
import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  address: MemberAddress;
  /** Offers to delete the address; without it the card takes no press. */
  showDeleteText?: boolean;
};

export const testIds = { manuallyAddAddressPressable: 'AddressSearch:ManualPressable' } as const;

/** An address that was typed by hand has no summary. */
function describePlace({ summaryLine, number, street, postTown, postCode }: MemberAddress) {
  const house = [number, street].filter(Boolean).join(' ');
  return summaryLine || [house, postTown, postCode].filter(Boolean).join(', ');
}

/** One of the member's saved addresses. */
export function AddressCard({ address, showDeleteText = false }: Props) {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const deleteText = localizeString('addressBook.deleteAddressText');

  function startDeleting() {
    trackEvent(events.start_deleting_address);
    navigate(ScreenNames.deleteAddressModal, { address });
  }

  return (
    <View style={styles.card}>
      <Icon name="point" width={12} height={18} />
      <View style={styles.texts}>
        <Text type="subtitle" numberOfLines={1}>
          {toUpperCase(address.addressName || 'ADDRESS')}
        </Text>
        <Text type="medium" numberOfLines={2}>
          {describePlace(address)}
        </Text>
        {showDeleteText ? (
          <Pressable
            accessibilityRole="link"
            accessibilityLabel={`${deleteText} ${address.addressName || describePlace(address)}`}
            onPress={startDeleting}
            hitSlop={12}
            style={styles.link}
            testID={testIds.manuallyAddAddressPressable}
          >
            <Text type="medium" color="error" underline>
              {deleteText}
            </Text>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    padding: spacing.medium,
    backgroundColor: colors.white,
  },
  texts: { flex: 1 },
  link: { alignSelf: 'flex-start', marginTop: spacing.xSmall },
});
