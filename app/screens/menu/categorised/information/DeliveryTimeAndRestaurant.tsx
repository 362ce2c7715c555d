import { localizeString } from '#/core/texts/localizeString';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import { InformationBlock } from '#/screens/menu/categorised/information/InformationBlock';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';
import { IconLine } from '#/ui-kit/restaurants/IconLine';

type Props = {
  /** Null without a quote. */
  deliveryTime: string | null;
  restaurant: MaybeRestaurant;
  onChange: () => void;
};

/** When the order comes, and from whom. */
export function DeliveryTimeAndRestaurant({ deliveryTime, restaurant, onChange }: Props) {
  return (
    <>
      <InformationBlock label={localizeString('CategorisedMenu.estimatedDeliveryTime')}>
        {deliveryTime ? (
          <IconLine icon="newTime">
            <Text>{deliveryTime}</Text>
          </IconLine>
        ) : (
          <IconLine icon="alertCircle" iconColor="error">
            <Text>{localizeString('CategorisedMenu.deliveryUnavailable')}</Text>
          </IconLine>
        )}
      </InformationBlock>
      <InformationBlock>
        <Text type="subtitle">{restaurant?.name}</Text>
        <Text>{restaurant?.street}</Text>
        <ChangeButton
          label={localizeString('CategorisedMenu.changeRestaurant')}
          onPress={onChange}
        />
      </InformationBlock>
    </>
  );
}
