import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  /** The clock icon. */
  icon: ReactNode;
  color: AnyColorName;
  /** When the service type is available; without it no times show. */
  timespan?: string;
  timeMessage?: string;
  timeWarning?: string;
  warningIconSize: number;
};

/** When a service type is available, below its name on an option card. */
export function OptionTimes({
  icon,
  color,
  timespan,
  timeMessage,
  timeWarning,
  warningIconSize,
}: Props) {
  return (
    <>
      {timespan ? (
        <View style={styles.row}>
          <View style={[styles.icon, timeWarning ? { width: warningIconSize } : undefined]}>
            {icon}
          </View>
          <View style={styles.times}>
            <Text type="mediumSemi" color={color} style={styles.spreading}>
              {timeMessage}
            </Text>
            <Text type="mediumSemi" color={color}>
              {timespan}
            </Text>
          </View>
        </View>
      ) : null}
      {timeWarning ? (
        <View style={styles.row}>
          <View style={styles.icon}>
            <Icon name="information" size={warningIconSize} colorName="error" />
          </View>
          <Text type="mediumSemi" color="error" style={styles.message}>
            {timeWarning}
          </Text>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.xSmall },
  icon: { alignItems: 'center', marginRight: 4 },
  message: { flex: 1 },
  // Wraps to two lines when one is too narrow.
  times: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xSmall },
  spreading: { flexGrow: 1 },
});
