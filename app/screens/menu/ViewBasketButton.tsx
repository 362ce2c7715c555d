import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useViewBasketButton } from '#/screens/menu/useViewBasketButton';
import { Button } from '#/ui-kit/components/buttons/Button';
import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';

export const testIds = { view: 'ViewBasketButton:View' } as const;

/** The floating button from a menu to the basket, shown while the basket holds something. */
export function ViewBasketButton() {
  const { isMobileOrderingAvailable } = useConfig();
  const { onBasketPress, basketTotal, itemsInBasket } = useViewBasketButton();
  if (itemsInBasket === 0) return null;

  return (
    <ButtonBar testID={testIds.view}>
      {isMobileOrderingAvailable ? (
        <Button
          showShadow
          text={localizeString('orderMenuScreen.viewBasket')}
          leftText={String(itemsInBasket)}
          extraText={basketTotal}
          onPress={onBasketPress}
        />
      ) : (
        <Button showShadow disabled text={localizeString('global.mobileOrderNotAvailable')} />
      )}
    </ButtonBar>
  );
}
