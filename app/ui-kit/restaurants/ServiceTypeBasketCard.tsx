import { StyleSheet, View } from 'react-native';

import { useNow } from '#/core/device/useNow';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { getClockIconName } from '#/ui-kit/components/texts/DictionaryUtils';
import { Text } from '#/ui-kit/components/texts/Text';

export type ServiceTypeBasketCardProps = {
  serviceName?: string;
  icon?: IconProps['name'];
  changeLabel?: string;
  onChange?: () => void;
  disableChange?: boolean;
  timeMessage?: string;
  timespan?: string;
  timeWarning?: string;
};

export const testIds = {
  BasketCardChangeButtonTestId: 'BasketCard:ServiceTypeChangeButton',
  ServiceTypeTestId: 'BasketCard:ChosenServiceType',
  ServiceTypeClockMessageTestId: 'BasketCard:ServiceTypeClockMessage',
  ServiceTypeOpeningTimeTestId: 'BasketCard:ServiceTypeOpeningTime',
} as const;

const CLOCK_INTERVAL = 30_000;

/** How an order is handed over, whether that is open now, and the way to change it. */
export function ServiceTypeBasketCard({
  serviceName,
  icon,
  changeLabel = 'Change',
  onChange,
  disableChange = false,
  timeMessage = '',
  timespan = '',
  timeWarning = '',
}: ServiceTypeBasketCardProps) {
  const now = useNow(CLOCK_INTERVAL);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {serviceName ? (
          <View style={[styles.row, styles.name]}>
            {icon ? <Icon name={icon} colorName="primary" /> : null}
            <Text type="mediumBold" style={styles.shrinking} testID={testIds.ServiceTypeTestId}>
              {serviceName}
            </Text>
          </View>
        ) : null}
        {disableChange ? null : (
          <Button
            type="tertiary"
            size="xSmall"
            text={changeLabel}
            onPress={onChange}
            containerStyle={styles.change}
            testID={testIds.BasketCardChangeButtonTestId}
          />
        )}
      </View>
      {timespan || timeMessage ? (
        <View style={styles.row}>
          <Icon name={getClockIconName(now)} colorName="primary" />
          <Text style={styles.message} testID={testIds.ServiceTypeClockMessageTestId}>
            {timeMessage}
          </Text>
          <Text testID={testIds.ServiceTypeOpeningTimeTestId}>{timespan}</Text>
        </View>
      ) : null}
      {timeWarning ? (
        <View style={styles.row}>
          <Icon name="information" colorName="error" />
          <Text type="largeSemi" color="error" style={styles.shrinking}>
            {timeWarning}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
  shrinking: { flexShrink: 1 },
  message: { flex: 1 },
  change: { backgroundColor: 'transparent', marginLeft: 'auto' },
});
