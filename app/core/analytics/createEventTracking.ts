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
import { logError } from '#/core/logging/logger';
import { getCurrencyCode } from '#/core/market/currencyCode';

/**
 * Passes on to every tracker what the customer does. Only `trackPurchaseEvent` waits for the
 * trackers, and only there a tracker's failure reaches the caller.
 */
export function createEventTracking(trackers: EventTracker[]) {
  let screenName = '';
  let previousScreenName = '';

  const tellAll = (tell: (tracker: EventTracker) => Promise<void> | undefined) => {
    for (const tracker of trackers) tell(tracker)?.catch(logError);
  };

  const trackEvent = (action: string, params?: EventParams) =>
    tellAll((tracker) => tracker.trackEvent?.(action, { ...params, screenName }));

  return {
    /** Resolves when every tracker has reported the purchase; rejects when one fails. */
    async trackPurchaseEvent(order: PurchasedOrder) {
      const currency = getCurrencyCode();
      await Promise.all(trackers.map((tracker) => tracker.trackPurchaseEvent?.(order, currency)));
    },

    trackBeginCheckout(items: CheckoutItem[], value: EventPrice) {
      const currency = getCurrencyCode();
      tellAll((tracker) => tracker.trackBeginCheckout?.(items, value, currency));
    },

    trackAddToCart(item: MenuEventItem, config: CartItemConfig) {
      const currency = getCurrencyCode();
      tellAll((tracker) => tracker.trackAddToCart?.(item, config, currency));
    },

    /** Adds the screen that was last viewed as `screenName`. */
    trackEvent,

    /** Returns the previous screen; undefined if this screen was already in front. */
    trackScreenView(name: string): string | undefined {
      if (name === screenName) return undefined;
      tellAll((tracker) => tracker.trackScreenView?.(name));
      previousScreenName = screenName;
      screenName = name;
      return previousScreenName;
    },

    /** Call this when a view that counted as a screen closes and shows the screen beneath. */
    trackPreviousScreenView() {
      const name = previousScreenName;
      tellAll((tracker) => tracker.trackScreenView?.(name));
      previousScreenName = screenName;
      screenName = name;
    },

    trackButtonClick(actionName: string) {
      if (actionName) trackEvent(events.buttonClick, { actionName });
    },

    trackSelectItem(item: MenuEventItem, listName: string) {
      const currency = getCurrencyCode();
      tellAll((tracker) => tracker.trackSelectItem?.(item, listName, currency));
    },

    trackPaymentInfo(info: PaymentInfo) {
      const currency = getCurrencyCode();
      tellAll((tracker) => tracker.trackPaymentInfo?.(info, currency));
    },

    trackSignUp(method: string) {
      tellAll((tracker) => tracker.trackSignUp?.(method));
    },

    setUser(id: string) {
      tellAll((tracker) => tracker.setUser?.(id));
    },

    logout() {
      tellAll((tracker) => tracker.logout?.());
    },
  };
}

export type EventTracking = ReturnType<typeof createEventTracking>;
