import { useNavigation } from '@react-navigation/native';

import type { ServiceTypeSelectParams } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

type Step = 'basket' | 'basketInPlace' | 'menu' | 'product' | 'back';

function chooseStep(
  { toBasket, fromMenu, fromHome }: ServiceTypeSelectParams,
  hasProduct: boolean,
): Step {
  if (toBasket) return 'basket';
  if (fromMenu) return 'basketInPlace';
  if (fromHome) return hasProduct ? 'product' : 'menu';
  return 'back';
}

/** Takes the customer on once the service type is chosen. */
export function useNextStep(params: ServiceTypeSelectParams): () => void {
  const { goBack } = useNavigation();
  const { basketScreen, basketScreenReplace, menuScreen, productScreen } = useTabOrderNavigate();
  const { checkItemValidity, getIsItemInMenu } = useItemValidator(productScreen);
  // The product that was pressed on the home screen.
  const { goToProduct, setGoToProduct } = useFindDeliveryAddressAndStore();

  function openProduct() {
    if (!goToProduct) return;
    setGoToProduct(null);
    checkItemValidity(goToProduct, true);
    if (!getIsItemInMenu(goToProduct.posItemId)) goBack();
  }

  const steps: Record<Step, () => void> = {
    basket: basketScreen,
    basketInPlace: basketScreenReplace,
    menu: menuScreen,
    product: openProduct,
    back: goBack,
  };
  return steps[chooseStep(params, Boolean(goToProduct))];
}
