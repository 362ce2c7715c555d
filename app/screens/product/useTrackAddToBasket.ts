import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import type { ProductModel } from '#/menu/product/useMenuItem';
import { isFollowingProductLink } from '#/screens/product/useClearLinkOnLeave';

type Line = NonNullable<ReturnType<ProductModel['convertToBasketItem']>>;

export function useTrackAddToBasket() {
  const { trackEvent, trackAddToCart } = useEventTracker();
  const displayPrice = useDisplayPrice();

  return function trackAddToBasket({ menuItem, config }: Line) {
    const components = Object.values(config.components).map(({ name }) => name);
    trackAddToCart(menuItem, config);
    trackEvent(events.addToCart, {
      product_name: menuItem.name,
      product_id: menuItem.posItemId,
      basket_value: displayPrice(config.price * config.quantity),
      meal_size: menuItem.levels.get(config.level)?.name ?? 'NA',
      components: components.join(', ') || 'NA',
      deep_link_product: isFollowingProductLink(),
    });
  };
}
