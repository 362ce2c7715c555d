import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

/** Forgets what an earlier press wanted to see once there is a menu. */
export function resetItemPressed() {
  const { setGoToProduct, setGoToMenuCategory, setgoToOnSpecificOrderMode } =
    useFindRestaurantStore.getState();
  setGoToProduct(null);
  setGoToMenuCategory(null);
  setgoToOnSpecificOrderMode(null);
}
