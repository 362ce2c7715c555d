import type { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { useOrderModeDeepLink } from '#/ordering/links/useOrderModeDeepLink';
import { useServiceTypeDeepLink } from '#/ordering/links/useServiceTypeDeepLink';
import { ProductPage } from '#/screens/product/ProductPage';
import { useRequireRestaurant } from '#/screens/product/useRequireRestaurant';

type Props =
  | ScreenProps<ScreenNames.product>
  | ScreenProps<ScreenNames.offerProduct>
  | ScreenProps<ScreenNames.rewardProduct>;

/** A product of the menu, an offer or a reward, or the line of the basket that it became. */
export function ProductScreen({ route }: Props) {
  const linkStatus = useOrderModeDeepLink(route);
  useServiceTypeDeepLink(route, linkStatus);
  const hasRestaurant = useRequireRestaurant(route, linkStatus);
  if (!hasRestaurant) return null;

  const { posItemId, basketItemKey, soldAs } = route.params;
  // A link can bring another product to the open screen, which must not inherit this one's choices.
  return <ProductPage key={[posItemId, basketItemKey, soldAs?.id].join()} params={route.params} />;
}
