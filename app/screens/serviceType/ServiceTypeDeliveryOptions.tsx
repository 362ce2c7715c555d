import { View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { ServiceTypeOption } from '#/ordering/serviceType/serviceTypeOptions';
import { SectionHeader } from '#/screens/serviceType/SectionHeader';
import { NewServiceSelectionOption } from '#/ui-kit/components/cards/NewServiceSelectionOption';
import { Spacer } from '#/ui-kit/components/layout/Spacer';
import { generateKey } from '#/ui-kit/generateKey';

type Props = {
  deliveryTypes: ServiceTypeOption[] | null;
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
    <View testID={testIds.serviceTypeDeliveryOptions}>
      <Spacer mt={2} />
      <SectionHeader
        title={localizeString('serviceTypeSelect.deliveryTitle')}
        description={localizeString('serviceTypeSelect.deliveryDesc')}
      />
      {deliveryTypes.map(({ key, label, description, aggregatorName }) => {
        const title = localizeString(label);
        return (
          <NewServiceSelectionOption
            key={generateKey(`${title}-${key}`)}
            ml={0}
            mr={0}
            serviceType={title.toLowerCase()}
            title={title}
            description={localizeString(description)}
            aggregatorName={aggregatorName}
            selected={key === selectedServiceType}
            onPress={() => onServiceTypeSelect(key)}
          />
        );
      })}
    </View>
  );
}
