import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type CheckinCardProps = {
  isUserInCheckInRadius?: boolean;
  title?: string;
  description?: string;
  testID?: string;
  children?: ReactNode;
};

/** Asks the customer to check in; more prominent when the customer is at the restaurant. */
export function CheckinCard({
  isUserInCheckInRadius,
  title,
  description,
  testID,
  children,
}: CheckinCardProps) {
  return (
    <View style={styles.card} testID={testID}>
      {isUserInCheckInRadius ? (
        <View style={styles.row}>
          <Icon name="location" size={40} colorName="secondary" />
          <Text type="title" accessibilityRole="header" color="oxbowBlack" style={styles.title}>
            {title}
          </Text>
        </View>
      ) : (
        <Text type="largeBold" color="oxbowBlack">
          {title}
        </Text>
      )}
      {description ? (
        <Text type="medium" color={isUserInCheckInRadius ? 'oxbowBlack' : undefined}>
          {description}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.small,
    padding: spacing.medium,
    borderRadius: borderRadius.small,
    backgroundColor: colors.ivory,
  },
  // Cancels the empty space beside the pin in its box.
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: -spacing.xSmall },
  title: { flexShrink: 1 },
});
