export type EventParams = Record<string, unknown>;

/** A number, or a text as the screens show it. */
export type EventPrice = number | string | false | null | undefined;

type EventItem = {
  name: string;
  posItemId: string | number;
  _source?: { categoryId?: string | number | null };
};

/** An order as it is reported when the customer checks in. */
export type PurchasedOrder = {
  webordernumber: string;
  /** The restaurant. */
  refid: string;
  payment: { total: string | number };
  items?: { name: string; posItemId: string | number; price?: EventPrice }[];
};

/** A line of the basket. */
export type CheckoutItem = EventItem & { config: { price: EventPrice; quantity?: number } };

/** A product of the menu. */
export type MenuEventItem = EventItem & { getDefaultListPrice: (level: number) => EventPrice };

/** How a product goes into the basket. */
export type CartItemConfig = { price: EventPrice; quantity?: number; level?: number };

export type PaymentInfo = {
  paymentMethod: string;
  restaurantId?: string | number;
  restaurantName?: string;
  serviceType?: string;
  basketValue: EventPrice;
};

/** What an outside service for events can take; each leaves out what it has no use for. */
export type EventTracker = {
  /** Also names the feature that turns the tracker on. */
  readonly name: string;
  trackPurchaseEvent?: (order: PurchasedOrder, currency: string) => Promise<void>;
  trackBeginCheckout?: (
    items: CheckoutItem[],
    value: EventPrice,
    currency: string,
  ) => Promise<void>;
  trackAddToCart?: (item: EventItem, config: CartItemConfig, currency: string) => Promise<void>;
  trackEvent?: (action: string, params?: EventParams) => Promise<void>;
  trackScreenView?: (routeName: string) => Promise<void>;
  trackButtonClick?: (buttonName: string, routeName: string) => Promise<void>;
  trackSelectItem?: (item: MenuEventItem, listName: string, currency: string) => Promise<void>;
  trackPaymentInfo?: (info: PaymentInfo, currency: string) => Promise<void>;
  trackSignUp?: (method: string) => Promise<void>;
  setUser?: (id: string) => Promise<void>;
  logout?: () => Promise<void>;
};
