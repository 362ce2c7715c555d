import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { AggregatorOption } from '#/ordering/serviceType/aggregatorOptions';
import { SectionHeader } from '#/screens/serviceType/SectionHeader';
import { NewServiceSelectionOption } from '#/ui-kit/components/cards/NewServiceSelectionOption';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  deliveryTypes: AggregatorOption[] | null;
  selectedServiceType?: string;
  onServiceTypeSelect: (key: string) => void;
};

export const testIds = { serviceTypeDeliveryOptions: 'ServiceTypeDeliveryOptions:View' } as const;

/** The aggregators that deliver from the restaurant; nothing without any. */
export function ServiceTypeDeliveryOptions({
  deliveryTypes,
  selectedServiceType,
  onServiceTypeSelect,
}: Props) {
  if (!deliveryTypes?.length) return null;
  return (
    <View style={styles.options} testID={testIds.serviceTypeDeliveryOptions}>
      <SectionHeader
        title={localizeString('serviceTypeSelect.deliveryTitle')}
        description={localizeString('serviceTypeSelect.deliveryDesc')}
      />
      {deliveryTypes.map(({ key, cardName, label, description, aggregatorName }) => (
        <NewServiceSelectionOption
          key={key}
          ml={0}
          mr={0}
          serviceType={cardName}
          title={localizeString(label)}
          description={localizeString(description)}
          aggregatorName={aggregatorName}
          selected={key === selectedServiceType}
          onPress={() => onServiceTypeSelect(key)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { paddingTop: spacing.xSmall },
});
