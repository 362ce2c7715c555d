import type { ServiceTypeInfo } from '#/orderState/serviceTypes';

/** Times of day as HHMM numbers: 1030 is 10:30. A close before the open lies on the next day. */
export type DayHours = { open: number; close: number };

export type OpeningDay =
  'sunday' | 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday';

export type OpeningHoursEntry = { type: string; groupId?: string | null } & {
  [day in OpeningDay]?: DayHours | null;
};

export type DeliveryQuote = {
  id: string;
  validUntil: string;
  estimatedDuration: { begin: string; end: string };
  deliveryFee: { amount: number; posItemId: string };
};

export type DeliveryQuoteResult = {
  success?: DeliveryQuote | null;
  failure?: { code: string; message: string } | null;
};

/** The delivery service's own opening state of one opening type. */
export type DeliveryOpeningTime = {
  type: string;
  day?: string;
  openDate?: string;
  closeDate?: string;
  openTime?: string;
  closeTime?: string;
  isOpen: boolean;
  isClosing?: boolean;
  isClosingSoon?: boolean;
  isClosingVerySoon?: boolean;
  isOpening?: boolean;
  isOpeningSoon?: boolean;
  isOpeningVerySoon?: boolean;
};

/** One restaurant as the restaurant calls and the delivery service give it. */
export type RestaurantRecord = {
  refid: string;
  name: string;
  /** "available" or "unavailable". */
  status: string;
  countryCode: string;
  street?: string;
  city?: string;
  /** May hold the text "NULL". */
  postalcode?: string;
  geolocation: { latitude: number; longitude: number };
  judopayid?: string | null;
  storeid?: string;
  hours: OpeningHoursEntry[];
  orderModes: { modeType: string; serviceType: string }[];
  /** Records of the delivery service carry only the name. The picture lies on the image host. */
  facilities?: { name?: string; description?: string; imagePath?: string }[] | null;
  /** Metres from the searched place. */
  distance?: number;
  /** Marks a restaurant that came from the delivery service. */
  deliveryQuote?: DeliveryQuoteResult | null;
  deliveryPartner?: string;
  marketCode?: string;
  bagtaxtype?: string;
  isClosed?: boolean;
  /** The delivery service's yes or no; on a decorated record, that of `RestaurantHoursInfo`. */
  canCollect?: boolean | string | null;
  distanceToRestaurant?: { meters: number; miles: number };
  openingTimes?: DeliveryOpeningTime[];
  /** When the record was stored, in milliseconds. */
  setAt?: number;
};

/** A restaurant that may not be chosen yet; the global store holds an empty record until then. */
export type MaybeRestaurant = Partial<RestaurantRecord> | null | undefined;

/** How one opening type stands now, and the window of opening that says so. */
export type RestaurantTimings = {
  isOpen: boolean;
  /** Absent, like all that follows from the window, when no hours are known for these days. */
  openDate?: Date;
  closeDate?: Date;
  /** "HH:mm" on the restaurant's clocks; empty without a window. */
  openTime: string;
  closeTime: string;
  /** Milliseconds from now, negative once passed; hours that go on past the window count, too. */
  openingDelta?: number;
  closeTimeDelta?: number;
  /** Today, whichever day the window belongs to. */
  day: OpeningDay;
  isClosingSoon: boolean;
  isClosingVerySoon: boolean;
  isClosing: boolean;
  isOpeningSoon: boolean;
  isOpeningVerySoon: boolean;
  isOpening: boolean;
};

/** Only `isOpen` when the restaurant is closed altogether; `invalid` when it has no such hours. */
export type Availability = Partial<RestaurantTimings> & { isOpen: boolean; invalid?: true };

/** The hours of one service type, or of all together. */
export type ServiceTypeHours = Availability & {
  /** "HH:mm - HH:mm" while open. */
  openingHoursSummary?: string;
};

/** One row of a restaurant's opening hours, as shown. */
export type OpeningHoursRow = Availability & {
  /** The row's label. */
  type: string;
  openingType?: string;
  icon?: ServiceTypeInfo['icon'];
  timespan: string;
  timeMessage: string;
  timeWarning: string;
};

export type RestaurantHoursInfo = {
  openingtimes: OpeningHoursRow[];
  isClosed: boolean;
  /** The card merchant id of a restaurant that takes collect orders. */
  canCollect: string | false | null | undefined;
};

export type AggregatorAvailability = Availability & { name: string };
