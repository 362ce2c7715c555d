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
 * What the app reports, handed on to every tracker. All but the purchase return at once, and a
 * tracker's failure never reaches the caller.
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
    /** Ends when every tracker has reported the purchase, and fails when one could not. */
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

    /** The screen that was last viewed goes along as `screenName`. */
    trackEvent,

    /** Gives the screen that was left; nothing when the customer is on this one already. */
    trackScreenView(name: string): string | undefined {
      if (name === screenName) return undefined;
      tellAll((tracker) => tracker.trackScreenView?.(name));
      previousScreenName = screenName;
      screenName = name;
      return previousScreenName;
    },

    /** For when something that counted as a screen closes: the one under it is viewed again. */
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
