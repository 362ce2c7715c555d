import { localizeString } from '#/core/texts/localizeString';
import type { OfferedServiceType } from '#/ordering/serviceType/offeredServiceTypes';
import { InformationBlock } from '#/screens/menu/categorised/information/InformationBlock';
import { ServiceTypeLine } from '#/screens/menu/categorised/information/ServiceTypeLine';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';

type Props = {
  /** Absent until one is chosen that the restaurant offers. */
  selectedOption?: OfferedServiceType;
  canChoose: boolean;
  onChange: () => void;
};

export const testIds = { button: 'SelectedCollectOrderType:Button' } as const;

/** How the order is handed over. */
export function SelectedCollectOrderType({ selectedOption, canChoose, onChange }: Props) {
  return (
    <InformationBlock label={localizeString('CategorisedMenu.orderType')}>
      {selectedOption ? (
        <ServiceTypeLine option={selectedOption} />
      ) : (
        <Text>
          {localizeString(
            canChoose ? 'basket.chooseAnOrderType' : 'CategorisedMenu.noServiceTypeAvailable',
          )}
        </Text>
      )}
      <ChangeButton
        label={localizeString('CategorisedMenu.changeOrderType')}
        onPress={onChange}
        testID={testIds.button}
      />
    </InformationBlock>
  );
}
