import { StyleSheet, View } from 'react-native';

import { useBuildNumber } from '#/core/device/useBuildNumber';
import { useUser } from '#/core/member/UserProvider';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { copyText } from '#/core/platform/otherApps/clipboard';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  version: 'Pressable:VersionNumber',
  customerId: 'Pressable:CustomerId',
  deviceId: 'Pressable:DeviceId',
} as const;

type Props = { isDevMode: boolean; onPress: () => void };

/** The app's version and the member's id for support, which a press copies. */
export function VersionFooter({ isDevMode, onPress }: Props) {
  const { buildNumber } = useBuildNumber();
  const { user } = useUser();
  const deviceId = deviceInfo.uniqueId();
  return (
    <Pressable onPress={onPress} pressStyle={null} style={styles.footer} testID={testIds.version}>
      <View style={styles.row}>
        <Text type="small">{buildNumber}</Text>
        {user ? (
          <Pressable
            accessibilityRole="button"
            onPress={() => void copyText(user.externaluserid)}
            hitSlop={12}
            testID={testIds.customerId}
          >
            <Text type="small">{user.externaluserid}</Text>
          </Pressable>
        ) : null}
      </View>
      {isDevMode ? (
        <>
          <Text type="small">Dev Mode Enabled</Text>
          <Pressable
            accessibilityRole="button"
            onPress={() => void copyText(deviceId)}
            testID={testIds.deviceId}
          >
            <Text type="small">{`Press to copy Device ID (${deviceId})`}</Text>
          </Pressable>
        </>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: { padding: spacing.medium, gap: spacing.xSmall, cursor: 'auto' },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.medium },
});
