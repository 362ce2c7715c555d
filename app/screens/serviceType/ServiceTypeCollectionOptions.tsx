import { View } from 'react-native';

import { hasText, localizeString } from '#/core/texts/localizeString';
import type { OfferedServiceType } from '#/ordering/serviceType/offeredServiceTypes';
import { SectionHeader } from '#/screens/serviceType/SectionHeader';
import { SelectionError } from '#/screens/serviceType/SelectionError';
import { NewServiceSelectionOption } from '#/ui-kit/components/cards/NewServiceSelectionOption';
import { verticalScale } from '#/ui-kit/theme/scale';

type Props = {
  serviceTypes: OfferedServiceType[] | null;
  selectedServiceType?: string;
  isMobileOrderingAvailable: boolean;
  onServiceTypeSelect: (key: string) => void;
  isError: boolean;
};

export const testIds = {
  serviceTypeCollectionOptions: 'ServiceTypeCollectionOptions:View',
} as const;

/** A card may have a title of its own, whose key ends with the service type's label. */
function getTitle(label: string): string {
  const key = `serviceTypeSelect.${label}`;
  return hasText(key) ? localizeString(key) : label;
}

/** The ways to collect an order from the restaurant. */
export function ServiceTypeCollectionOptions({
  serviceTypes,
  selectedServiceType,
  isMobileOrderingAvailable,
  onServiceTypeSelect,
  isError,
}: Props) {
  return (
    <View style={{ paddingTop: verticalScale(24) }} testID={testIds.serviceTypeCollectionOptions}>
      <SectionHeader
        title={localizeString('serviceTypeSelect.title')}
        description={localizeString('serviceTypeSelect.collectionDesc')}
      />
      <SelectionError isError={isError} />
      {serviceTypes?.map(({ key, artwork, label, description, timespan, available }) => (
        <NewServiceSelectionOption
          key={key}
          ml={0}
          mr={0}
          typeKey={key}
          serviceType={artwork}
          title={getTitle(label)}
          description={description}
          // A blank leaves the clock without a time.
          timespan={isMobileOrderingAvailable ? timespan : ' '}
          disabled={!isMobileOrderingAvailable || !available}
          selected={key === selectedServiceType}
          onPress={() => onServiceTypeSelect(key)}
        />
      ))}
    </View>
  );
}
