import type { DisruptiveValue } from '#/menu/menuTypes';
import type {
  DeliveryOrderStatus,
  DeliveryPartner,
  DeliveryProofType,
} from '#/restaurants/deliveryService/vexaDeliveryService';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

export type OrderLineModifier = {
  name: string;
  /** 0 for what was left out. */
  quantity: number | string;
  posItemId?: string | number;
};

/** One line of a placed order as the orders service sends it. */
export type OrderLine = {
  posItemId: string | number;
  name: string;
  type?: string;
  /** Price of one unit; a display text after `mapToOrderSummary`. */
  price?: number | string;
  quantity: number | string;
  imagePath?: string;
  modifiers?: OrderLineModifier[];
  components?: { name: string; posItemId: string | number; modifiers?: OrderLineModifier[] }[];
  /** Texts to show, added by `mapToOrderSummary`. */
  ingredients?: string[];
};

/**
 * A placed order. `mapToOrderSummary` adds the fields from `date` on, which stored ones may lack.
 */
export type RecentOrderSummary = {
  webordernumber: string;
  orderId?: string | number;
  posOrderNumber?: string | null;
  refid: string;
  restaurantId?: string | number;
  restaurantName?: string;
  createdAt: string;
  status?: string;
  customerStatus?: string | null;
  deliveryStatus?: string | null;
  modeType: string;
  serviceType?: string;
  countryCode: string;
  payment: { total: string | number; discountedPrice?: string | number | null; method?: string };
  customer?: {
    externalUserId?: string;
    email?: string;
    phone?: string;
    address?: string | null;
  };
  items?: OrderLine[];
  /** The rules of its disruptive items, once this phone has had its menu. */
  disruptiveValues?: DisruptiveValue[];
  date?: string;
  cancelled?: boolean;
  total?: string;
  chargeDetails?: { description: string; value: string }[];
  paymentDetails?: { description: string }[];
  restaurant?: Partial<RestaurantRecord>;
  storeName?: string;
};

/** The member's newest orders, newest first. */
export type RecentOrdersAnswer = { records?: RecentOrderSummary[] };

export type OrderStatusResponse = { customerStatus: string; posOrderNumber?: string | null };

export type LocationInformation = {
  origin: 'App';
  isLocationFeatureEnabled: boolean;
  isPermissionGranted: boolean;
  /** Metres; absent when it was not measured. */
  restaurantDistance?: number;
  isWarningModalShown: boolean;
};

export type PackOrderRequest = {
  orderNumber: string;
  totalAmount: string | number;
  serviceType: string;
  locationInformation: LocationInformation;
  tableNumber?: string | number;
};

/** One order with what this phone knows of it. */
export type RecentOrderEntry = {
  webordernumber: string;
  order: RecentOrderSummary;
  serviceType: string;
  isCheckedIn: boolean;
  isCheckingIn: boolean;
  checkingInError: string;
  isCancelled: boolean;
  /** What nobody knows yet: whether it is paid, or whether the restaurant takes it. */
  doubt?: 'payment' | 'acceptance';
  /** The order left the live ones while the app was open, which is news to the customer. */
  hasJustEnded?: boolean;
  /** When the check-in was asked for, in milliseconds, as are the next two. */
  checkInTime?: number;
  checkedInTime?: number;
  /** It was checked in elsewhere; `checkedInTime` is when this phone first saw it. */
  isCheckInSeen?: boolean;
  cancelledTime?: number;
  tableNumber?: number | string;
  restaurant?: Partial<RestaurantRecord>;
};

type Told<Record> = { [Field in keyof Record]?: Record[Field] | null };

/** What the delivery service tells of an order under its web order number, as far as it knows. */
export type DeliveryOrderDetails = { id: string } & Told<{
  /** The order's number as its customer sees it. */
  vexaDeliveryId: string;
  orderStatus: keyof typeof DeliveryOrderStatus;
  partner: keyof typeof DeliveryPartner;
  partnerOrderDetails: Told<{ mapOnlyWebViewUrl: string }>;
  deliveryEta: Told<{ etaFrom: string; etaTo: string }>;
  riderContact: Told<{ name: string; phone: string; extension: string }>;
  deliveredAt: string;
  deliveryProof: Told<{ data: Told<{ imageUrl: string }>; type: keyof typeof DeliveryProofType }>;
  /** What the customer tells the rider at the door. */
  dropoffVerification: Told<{ pinCode: string }>;
}>;

/** What the support team asks of somebody whose delivery went wrong. */
export type DeliveryOrderSupportInfo = {
  deliveryPartner?: keyof typeof DeliveryPartner;
  /** Address of the picture. */
  photoProofOfDelivery?: string;
  /** The delivery service's own number of the order. */
  orderNumber?: string;
  webOrderNumber: string;
  orderDate?: string;
  customerEmail?: string;
  customerPhone?: string;
  deliveryAddress?: string | null;
};
