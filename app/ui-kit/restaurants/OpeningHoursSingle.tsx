import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

export type OpeningHoursSingleProps = {
  /** What the service type is called. */
  type?: string;
  icon?: IconName;
  timespan?: string;
  warning?: string;
};

export const testIds = {
  openingHoursSingleContainer: 'openingHoursSingleContainer',
  openingHoursIcon: 'openingHoursIcon',
  openingHoursWarning: 'openingHoursWarning',
} as const;

/** The opening hours for one service type, on one line. */
export function OpeningHoursSingle({
  type = '',
  icon,
  timespan = '',
  warning,
}: OpeningHoursSingleProps) {
  return (
    <View style={styles.row} testID={testIds.openingHoursSingleContainer}>
      {icon ? <Icon name={icon} testID={testIds.openingHoursIcon} /> : null}
      <Text type="mediumSemi" style={icon && styles.besideIcon}>
        {type}
      </Text>
      <Text type="small">{` - ${timespan}`}</Text>
      {warning ? (
        <Text
          type="smallTitle"
          color="error"
          style={styles.warning}
          testID={testIds.openingHoursWarning}
        >
          {warning}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  besideIcon: { marginLeft: 4 },
  warning: { marginLeft: spacing.xSmall },
});
