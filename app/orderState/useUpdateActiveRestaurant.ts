import { useConfig } from '#/core/config/ConfigProvider';
import { useActiveRestaurant } from '#/orderState/bothMenus/useActiveRestaurant';
import { updateActiveRestaurant } from '#/orderState/oneMenu/useRestaurants';

/** Reads the active restaurant's record anew, wherever it is kept; a failure leaves the old one. */
export function useUpdateActiveRestaurant(): () => Promise<void> {
  const { enableMenuStateSaving } = useConfig();
  const withStateSaving = useActiveRestaurant();
  return enableMenuStateSaving ? withStateSaving.updateActiveRestaurant : updateActiveRestaurant;
}
