import { StyleSheet, View } from 'react-native';

import { OptionTimes } from '#/ui-kit/components/cards/OptionTimes';
import {
  ServiceOptionCard,
  type ServiceOptionInputs,
} from '#/ui-kit/components/cards/ServiceOptionCard';
import { AggregatorLogo } from '#/ui-kit/components/drawings/AggregatorLogo';
import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { iconContent } from '#/ui-kit/components/drawings/ItemIcon';
import { useClockIconName } from '#/ui-kit/components/drawings/useClockIconName';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = ServiceOptionInputs & { iconName?: IconProps['name']; iconSize?: number };

/** The card of a service type or aggregator, with an icon before its name. */
export function ServiceSelectionOption({
  title,
  description,
  color = 'primary',
  iconName,
  iconSize = 25,
  timespan,
  timeMessage,
  timeWarning,
  aggregatorName,
  ...cardInputs
}: Props) {
  const clockIcon = useClockIconName();
  const { disabled = false, disabledColorName = 'darkGray', indicatorSize = 26 } = cardInputs;
  const textColor = disabled ? disabledColorName : color;
  const iconColor = disabled ? disabledColorName : 'primary';
  return (
    <ServiceOptionCard {...cardInputs}>
      <View style={styles.body}>
        {title ? (
          <View style={styles.title}>
            {iconContent(iconName, iconSize, iconColor)}
            <Text type="largeSemi" color={textColor} style={styles.titleText}>
              {title}
            </Text>
          </View>
        ) : null}
        {description ? (
          <Text type="medium" color={textColor} style={styles.description}>
            {description}
          </Text>
        ) : null}
        <OptionTimes
          icon={<Icon name={clockIcon} size={iconSize} colorName={iconColor} />}
          color={textColor}
          timespan={timespan}
          timeMessage={timeMessage}
          timeWarning={timeWarning}
          warningIconSize={indicatorSize}
        />
      </View>
      {aggregatorName ? (
        <View style={styles.logo}>
          <AggregatorLogo name={aggregatorName} size={70} />
        </View>
      ) : null}
    </ServiceOptionCard>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, marginLeft: spacing.xSmall },
  title: { flexDirection: 'row', gap: 4 },
  titleText: { flexShrink: 1 },
  description: { marginTop: spacing.xSmall },
  logo: { minWidth: '25%', alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
