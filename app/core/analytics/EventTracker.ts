export type EventParams = Record<string, unknown>;

/** A number, or a text as the screens show it. */
export type EventPrice = number | string | false | null | undefined;

type EventItem = {
  name: string;
  posItemId: string | number;
  _source?: { categoryId?: string | number | null };
};

/** An order as the app reports it at check-in. */
export type PurchasedOrder = {
  webordernumber: string;
  /** The restaurant. */
  refid: string;
  payment: { total: string | number };
  items?: { name: string; posItemId: string | number; price?: EventPrice }[];
};

export type CheckoutItem = EventItem & { config: { price: EventPrice; quantity?: number } };

export type MenuEventItem = EventItem & { getDefaultListPrice: (level: number) => EventPrice };

/** The price, quantity and level with which a product goes into the basket. */
export type CartItemConfig = { price: EventPrice; quantity?: number; level?: number };

export type PaymentInfo = {
  paymentMethod: string;
  restaurantId?: string | number;
  restaurantName?: string;
  serviceType?: string;
  basketValue: EventPrice;
};

/** An outside service that receives events; each leaves out the calls that it has no use for. */
export type EventTracker = {
  /** Also the name of the feature that turns the tracker on. */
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
