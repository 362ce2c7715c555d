import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { useClockIconName } from '#/ui-kit/components/drawings/useClockIconName';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';
import { spacing } from '#/ui-kit/theme/theme';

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

/** The service type of an order, whether it is available now, and a button to change it. */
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
  const clockIcon = useClockIconName();
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.row, styles.filling]}>
          {serviceName && icon ? <Icon name={icon} /> : null}
          {serviceName ? (
            <Text type="mediumBold" style={styles.shrinking} testID={testIds.ServiceTypeTestId}>
              {serviceName}
            </Text>
          ) : null}
        </View>
        {disableChange ? null : (
          <ChangeButton
            label={changeLabel}
            accessibilityLabel={localizeString('CategorisedMenu.changeOrderType')}
            onPress={onChange}
            testID={testIds.BasketCardChangeButtonTestId}
          />
        )}
      </View>
      {timespan || timeMessage ? (
        <View style={styles.row}>
          <Icon name={clockIcon} />
          <Text type="medium" style={styles.filling} testID={testIds.ServiceTypeClockMessageTestId}>
            {timeMessage}
          </Text>
          <Text type="medium" testID={testIds.ServiceTypeOpeningTimeTestId}>
            {timespan}
          </Text>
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
  card: { gap: spacing.medium },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  filling: { flex: 1 },
  shrinking: { flexShrink: 1 },
});
