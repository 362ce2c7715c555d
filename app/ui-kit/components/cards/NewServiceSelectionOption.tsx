import { StyleSheet, View } from 'react-native';

import { OptionTimes } from '#/ui-kit/components/cards/OptionTimes';
import {
  ServiceOptionCard,
  type ServiceOptionInputs,
} from '#/ui-kit/components/cards/ServiceOptionCard';
import {
  artworkColor,
  isServiceType,
  serviceTypeIcons,
} from '#/ui-kit/components/cards/serviceTypeIcons';
import { AggregatorLogo } from '#/ui-kit/components/drawings/AggregatorLogo';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { scale } from '#/ui-kit/theme/scale';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = ServiceOptionInputs & {
  /** A `ServiceType` shows its artwork; any other text is used only in the test id. */
  serviceType?: string;
  typeKey?: string;
};

export const testIds = {
  container: 'ServiceSelectionContainer',
  title: 'ServiceSelectionPickerItem:TitleText',
} as const;

/** The card of a service type with its artwork, or of an aggregator with its logo. */
export function NewServiceSelectionOption({
  title,
  description,
  color = 'primary',
  timespan,
  timeMessage,
  timeWarning,
  aggregatorName,
  serviceType,
  typeKey,
  ...cardInputs
}: Props) {
  const { disabled = false, disabledColorName = 'darkGray', indicatorSize = 26 } = cardInputs;
  const textColor: AnyColorName = disabled ? disabledColorName : color;
  const name = serviceType ?? aggregatorName ?? '';
  return (
    <ServiceOptionCard
      borderColorName="darkerGray"
      {...cardInputs}
      alignItems={aggregatorName ? 'center' : 'flex-start'}
      testID={`${testIds.container}:${name.replace(' ', '_')}`}
    >
      <View style={styles.body}>
        <View style={styles.top}>
          <View style={[styles.texts, !aggregatorName && styles.besideMark]}>
            {title ? (
              <Text
                type="title"
                color={textColor}
                lineHeight="24px"
                style={aggregatorName ? styles.besideLogo : styles.aboveDescription}
                testID={testIds.title}
                data-typeKey={typeKey}
                // React Native for browsers turns `dataSet` into data attributes.
                {...{ dataSet: { typekey: typeKey } }}
              >
                {title}
              </Text>
            ) : null}
            {description && !aggregatorName ? (
              <Text type="medium" color={textColor} style={styles.description}>
                {description}
              </Text>
            ) : null}
          </View>
          {aggregatorName ? (
            <View style={styles.logo}>
              <AggregatorLogo name={aggregatorName} size={scale(70)} />
            </View>
          ) : null}
          {serviceType && isServiceType(serviceType)
            ? serviceTypeIcons(disabled)[serviceType]
            : null}
        </View>
        <OptionTimes
          icon={<Icon name="newTime" size={19} color={artworkColor(disabled)} />}
          color={textColor}
          timespan={timespan}
          timeMessage={timeMessage}
          timeWarning={timeWarning}
          warningIconSize={indicatorSize}
        />
      </View>
    </ServiceOptionCard>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, marginLeft: spacing.medium },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { width: '70%' },
  // Aligned with the radio mark, whatever the artwork's height is.
  besideMark: { alignSelf: 'flex-start' },
  besideLogo: { marginVertical: spacing.xSmall },
  aboveDescription: { marginTop: 4 },
  description: { marginTop: spacing.xSmall },
  logo: { width: '20%', alignItems: 'center' },
});
