import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** In seconds. */
  date: number;
  isNew: boolean;
};

/** When a message came, and whether it is new. */
export function MessageDate({ date, isNew }: Props) {
  return (
    <View style={styles.line}>
      {isNew ? (
        <View style={styles.badge}>
          <Text type="small" color="white">
            {localizeString('messageCentre.new')}
          </Text>
        </View>
      ) : null}
      <Text type="medium" style={styles.date}>
        {DateUtils.formatDate(date * 1000, 'dddd Do MMMM YYYY')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 34,
    minHeight: 20,
    backgroundColor: colors.secondary,
  },
  date: { flexShrink: 1 },
});
