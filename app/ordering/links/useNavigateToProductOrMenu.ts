import { getDeliveryParamsFromDeepLink } from '#/navigation/deepLinks/deliveryLinks';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

/** Leads to the menu of a delivery, or to what the followed link names in it. */
export function useNavigateToProductOrMenu() {
  const { menuScreen, menuCategoryScreen, productScreen } = useTabOrderNavigate();
  const { checkItemValidity, getIsItemInMenu } = useItemValidator(productScreen);

  return function navigateToProductOrMenu() {
    const { activeDeepLink, setActiveDeepLink, setGoToProduct } = useFindRestaurantStore.getState();
    const wanted = getDeliveryParamsFromDeepLink(activeDeepLink);

    if (wanted?.type === 'product' && getIsItemInMenu(wanted.id)) {
      // The link ends with the product's page.
      checkItemValidity({ posItemId: wanted.id }, true);
      setGoToProduct(null);
      return;
    }
    if (wanted) setActiveDeepLink('');
    if (wanted?.type === 'category') menuCategoryScreen(wanted.id);
    else menuScreen();
  };
}
