import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{ icon?: IconName; title: string; text: string }>;

/** Tells why there is nothing to show; the way on comes as `children`. */
export function HubMessage({ icon, title, text, children }: Props) {
  return (
    <View style={styles.message}>
      {icon ? <Icon name={icon} size={44} colorName="darkerGray" /> : null}
      <Text type="title" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
      <Text type="large" textAlign="center">
        {text}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.large,
    paddingVertical: 48,
  },
});
