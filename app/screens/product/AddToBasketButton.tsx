import { useConfig } from '#/core/config/ConfigProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { useRestaurantInfo } from '#/restaurants/useRestaurantInfo';
import { FloatingButton } from '#/ui-kit/components/buttons/FloatingButton';

type Props = {
  /** Of the whole line. */
  price: number;
  /** Offers and rewards may cost nothing; another product without a price isn't sold. */
  isFreeForSale: boolean;
  isEditing: boolean;
  /** False outside the times at which the product is sold. */
  isSoldNow: boolean;
  onPress: () => void;
};

export const testIds = { addToBasketButton: 'Product:AddToBasketButton' } as const;

/** The button that adds to the basket, or says why nothing can be ordered. */
export function AddToBasketButton({ price, isFreeForSale, isEditing, isSoldNow, onPress }: Props) {
  const { isMobileOrderingAvailable } = useConfig();
  const { isRestaurantAvailable } = useRestaurantInfo();
  const displayPrice = useDisplayPrice();
  if (price === 0 && !isFreeForSale) return null;

  const takesOrders = isMobileOrderingAvailable && isRestaurantAvailable;
  if (!takesOrders || !isSoldNow) {
    const reason = takesOrders ? 'ProductScreen.notSoldNow' : 'global.mobileOrderNotAvailable';
    return (
      <FloatingButton disabled text={localizeString(reason)} testID={testIds.addToBasketButton} />
    );
  }
  return (
    <FloatingButton
      text={localizeString(isEditing ? 'ProductScreen.updateBasket' : 'ProductScreen.addToBasket')}
      extraText={displayPrice(price)}
      onPress={onPress}
      testID={testIds.addToBasketButton}
    />
  );
}
