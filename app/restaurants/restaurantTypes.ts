/** Times of day as HHMM numbers: 1030 is 10:30. A close before the open lies on the next day. */
export type DayHours = { open: number; close: number };

export type Weekday =
  'sunday' | 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday';

export type OpeningHoursEntry = { type: string; groupId?: string | null } & {
  [day in Weekday]?: DayHours | null;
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
  /** Records of the delivery service carry only the name. */
  facilities?: { name?: string; description?: string }[] | null;
  /** Metres from the searched place. */
  distance?: number;
  /** Marks a restaurant that came from the delivery service. */
  deliveryQuote?: DeliveryQuoteResult | null;
  deliveryPartner?: string;
  marketCode?: string;
  bagtaxtype?: string;
  isClosed?: boolean;
  canCollect?: boolean;
  distanceToRestaurant?: { meters: number; miles: number };
  openingTimes?: DeliveryOpeningTime[];
  /** When the record was stored, in milliseconds. */
  setAt?: number;
};

/** Whether an opening type is open now, and the window that says so. */
export type RestaurantTimings = {
  isOpen: boolean;
  openDate?: Date;
  closeDate?: Date;
  openTime: string;
  closeTime: string;
  /** Milliseconds from now; negative once passed. */
  openingDelta: number;
  closeTimeDelta: number;
  day: Weekday;
  isClosingSoon: boolean;
  isClosingVerySoon: boolean;
  isClosing: boolean;
  isOpeningSoon: boolean;
  isOpeningVerySoon: boolean;
  isOpening: boolean;
};

/** Without hours of the asked type the answer is `invalid`. */
export type Availability = RestaurantTimings | { isOpen: false; invalid?: true };
