import { cleanParams } from '#/core/analytics/cleanParams';
import { events } from '#/core/analytics/events';
import type {
  CartItemConfig,
  CheckoutItem,
  EventParams,
  EventPrice,
  EventTracker,
  MenuEventItem,
  PaymentInfo,
  PurchasedOrder,
} from '#/core/analytics/EventTracker';
import { getPriceAsFloat } from '#/core/analytics/getPriceAsFloat';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { analyticsSdk } from '#/core/platform/sdks/analyticsSdk';
import type { AnalyticsProduct } from '#/core/platform/sdks/analyticsSdk';

type Item = Pick<CheckoutItem, 'name' | 'posItemId' | '_source'>;

const categoryOf = ({ _source }: Item) =>
  _source?.categoryId ? String(_source.categoryId) : undefined;

function toProduct({ name, posItemId }: Item, price: EventPrice, quantity = 1): AnalyticsProduct {
  return { name, sku: String(posItemId), price: getPriceAsFloat(price), quantity };
}

/** A product in the basket or at the checkout, which also carries its category. */
function toBasketProduct(item: Item, { price, quantity }: CartItemConfig): AnalyticsProduct {
  const category = categoryOf(item);
  return { ...toProduct(item, price, quantity || 1), ...(category && { category }) };
}

/** Reports to the analytics service. */
export class MparticleEventTracker implements EventTracker {
  readonly name = 'mparticle';

  async trackPurchaseEvent(order: PurchasedOrder, currency: string) {
    const { webordernumber, refid, payment, items = [] } = order;
    const { getOrderInception, removeActiveOrder } = useOrderInceptionStore.getState();
    const source = getOrderInception(webordernumber);
    const attributes = cleanParams({
      affiliation: refid,
      value: payment.total,
      transaction_id: webordernumber,
      source,
      currency,
    });
    analyticsSdk.customEvent(events.orderCheckIn, 'other', attributes);
    analyticsSdk.commerceEvent({
      action: 'purchase',
      products: items.map((item) => toProduct(item, item.price)),
      transactionAttributes: attributes,
      customAttributes: { source },
      currency,
    });
    removeActiveOrder(webordernumber);
  }

  async trackBeginCheckout(items: CheckoutItem[], value: EventPrice, currency: string) {
    analyticsSdk.commerceEvent({
      action: 'checkout',
      products: items.map((item) => toBasketProduct(item, item.config)),
      transactionAttributes: { revenue: getPriceAsFloat(value) },
      currency,
    });
  }

  async trackAddToCart(item: Item, config: CartItemConfig, currency: string) {
    analyticsSdk.commerceEvent({
      action: 'addToCart',
      products: [toBasketProduct(item, config)],
      ...(config.level && { customAttributes: { mealSizeLevel: config.level } }),
      currency,
    });
  }

  async trackEvent(action: string, params?: EventParams) {
    analyticsSdk.customEvent(action, 'other', cleanParams(params));
  }

  async trackScreenView(routeName: string) {
    analyticsSdk.screenEvent(routeName);
  }

  async trackButtonClick(buttonName: string, routeName: string) {
    const attributes = { action_name: buttonName, screen_name: routeName };
    analyticsSdk.customEvent(events.buttonClick, 'other', attributes);
  }

  async trackSelectItem(item: MenuEventItem, listName: string, currency: string) {
    const product = toProduct(item, item.getDefaultListPrice(1));
    const category = categoryOf(item);
    analyticsSdk.commerceEvent({ action: 'viewDetail', products: [product], currency });
    analyticsSdk.customEvent(
      events.selectItem,
      'other',
      cleanParams({
        content_type: 'menu_row',
        item_list_id: category,
        item_list_name: listName,
        item_id: product.sku,
        item_name: product.name,
        item_category: category,
        price: product.price,
      }),
    );
  }

  async trackPaymentInfo(info: PaymentInfo, currency: string) {
    const { paymentMethod, restaurantId, restaurantName, serviceType, basketValue } = info;
    analyticsSdk.customEvent(
      events.preauthPurchase,
      'other',
      cleanParams({
        payment_method: paymentMethod,
        action_name: 'pay_now',
        order_status: 'not_paid',
        restaurant_id: restaurantId,
        restaurant_name: restaurantName,
        service_type: serviceType,
        checkout_value: getPriceAsFloat(basketValue),
        time: new Date().toISOString(),
      }),
    );
    analyticsSdk.customEvent(
      events.addPaymentInfo,
      'other',
      cleanParams({ value: basketValue, payment_type: paymentMethod, currency }),
    );
  }

  async setUser(id: string) {
    if (id) await analyticsSdk.login({ customerId: id });
  }

  async logout() {
    await analyticsSdk.logout();
  }
}
