import { localizeString } from '#/core/texts/localizeString';
import { InformationBlock } from '#/screens/menu/categorised/information/InformationBlock';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';

type Props = {
  isCollect: boolean;
  /** The street of the restaurant, or where the order is delivered to. */
  place?: string;
  onChange: () => void;
};

export const testIds = { button: 'DeliveryOrPickupInfo:Button' } as const;

/** Where the customer gets the order. */
export function DeliveryOrPickupInfo({ isCollect, place, onChange }: Props) {
  const [label, change] = isCollect
    ? ['CategorisedMenu.collectFrom', 'CategorisedMenu.changeRestaurant']
    : ['CategorisedMenu.deliveryTo', 'CategorisedMenu.changeAddress'];
  return (
    <InformationBlock label={localizeString(label)}>
      <Text>{place}</Text>
      <ChangeButton label={localizeString(change)} onPress={onChange} testID={testIds.button} />
    </InformationBlock>
  );
}
