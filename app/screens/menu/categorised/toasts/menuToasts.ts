import { LocationUtils } from '#/core/device/LocationUtils';
import { localizeString } from '#/core/texts/localizeString';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

export const ToastIds = {
  DRIVER_UNAVAILABLE: 'DRIVER_UNAVAILABLE',
  DELIVERY_FEES: 'DELIVERY_FEES',
  COLLECTION_UNAVAILABLE: 'COLLECTION_UNAVAILABLE',
  DELIVERY_ADDRESS_MISSING: 'DELIVERY_ADDRESS_MISSING',
  DELIVERY_ADDRESS_TOO_FAR_AWAY: 'DELIVERY_ADDRESS_TOO_FAR_AWAY',
  COLLECT_ADDRESS_TOO_FAR_AWAY: 'COLLECT_ADDRESS_TOO_FAR_AWAY',
  COLLECT_NOT_CLOSEST_STORE: 'COLLECT_NOT_CLOSEST_STORE',
  LOCATION_PERMISSIONS_NOT_GRANTED: 'LOCATION_PERMISSIONS_NOT_GRANTED',
} as const;

export type ToastId = keyof typeof ToastIds;

/** A notice above the menu. */
export type MenuToast = {
  id: ToastId;
  message: string;
  /** The part of the message that can be pressed. */
  linkText?: string;
  cancellable: boolean;
  type: 'info' | 'warning';
};

export type MenuToastInputs = {
  modeType?: ModeType;
  deliveryQuote: DeliveryQuote | null;
  isQuoteRefused: boolean;
  selectedCustomerAddress: CustomerAddress | null;
  /** This and the next three describe the active restaurant, if there is one. */
  restaurantRefid?: string;
  isRestaurantAvailable: boolean;
  isRestaurantClosed: boolean;
  restaurantGeoLocation?: GeoPoint;
  deviceLocation?: GeoPoint;
  /** Unknown until the phone was located for the first time. */
  hasLocationPermission?: boolean;
  closestRestaurant?: Pick<RestaurantRecord, 'refid' | 'name'>;
  /** In metres, like the next one. */
  deliveryAddressDistanceThreshold: number;
  collectAddressDistanceThreshold: number;
};

type Rule = {
  condition: (inputs: MenuToastInputs) => boolean;
  getToastConfig: (inputs: MenuToastInputs) => Omit<MenuToast, 'id'>;
};

/** The most important first. */
export const TOAST_PRIORITY: readonly ToastId[] = [
  'COLLECTION_UNAVAILABLE',
  'DRIVER_UNAVAILABLE',
  'LOCATION_PERMISSIONS_NOT_GRANTED',
  'COLLECT_ADDRESS_TOO_FAR_AWAY',
  'COLLECT_NOT_CLOSEST_STORE',
  'DELIVERY_ADDRESS_MISSING',
  'DELIVERY_ADDRESS_TOO_FAR_AWAY',
  'DELIVERY_FEES',
];

const isCollect = ({ modeType }: MenuToastInputs) => modeType === MODE_TYPE.COLLECT;

/** False if one of the two places isn't known. */
const isFartherThan = (
  metres: number,
  { deviceLocation, restaurantGeoLocation }: MenuToastInputs,
) => LocationUtils.distance(deviceLocation ?? {}, restaurantGeoLocation ?? {}) > metres;

/** When each notice holds, and what it says. */
export const generateNotificationConfig = (): Record<ToastId, Rule> => ({
  DRIVER_UNAVAILABLE: {
    condition: (inputs) =>
      isDelivery(inputs.modeType) &&
      Boolean(inputs.selectedCustomerAddress) &&
      inputs.isQuoteRefused &&
      !inputs.deliveryQuote,
    getToastConfig: () => ({
      type: 'warning',
      message: localizeString('deliveryAddress.driverUnavailable'),
      cancellable: false,
    }),
  },
  DELIVERY_FEES: {
    condition: ({ modeType }) => isDelivery(modeType),
    getToastConfig() {
      const linkText = localizeString('deliveryAddress.feeTooltipTitle');
      const message = `${localizeString('deliveryAddress.feeTooltiptext')} ${linkText}`;
      return { type: 'info', message, linkText, cancellable: true };
    },
  },
  COLLECTION_UNAVAILABLE: {
    condition: (inputs) =>
      isCollect(inputs) &&
      Boolean(inputs.restaurantRefid) &&
      (!inputs.isRestaurantAvailable || inputs.isRestaurantClosed),
    getToastConfig: () => ({
      type: 'warning',
      message: localizeString('CategorisedMenu.collectUnavailable'),
      cancellable: false,
    }),
  },
  DELIVERY_ADDRESS_MISSING: {
    condition: (inputs) => isDelivery(inputs.modeType) && !inputs.selectedCustomerAddress,
    getToastConfig() {
      const message = localizeString('CategorisedMenu.deliveryAddressMissing');
      return { type: 'info', message, linkText: message, cancellable: false };
    },
  },
  DELIVERY_ADDRESS_TOO_FAR_AWAY: {
    condition: (inputs) =>
      isDelivery(inputs.modeType) &&
      Boolean(inputs.deliveryQuote) &&
      isFartherThan(inputs.deliveryAddressDistanceThreshold, inputs),
    getToastConfig: () => ({
      type: 'info',
      message: localizeString('CategorisedMenu.deliveryAddressTooFarAway'),
      linkText: localizeString('CategorisedMenu.deliveryAddressTooFarAwayLink'),
      cancellable: false,
    }),
  },
  COLLECT_NOT_CLOSEST_STORE: {
    condition: (inputs) =>
      isCollect(inputs) &&
      Boolean(inputs.restaurantRefid && inputs.closestRestaurant) &&
      inputs.restaurantRefid !== inputs.closestRestaurant?.refid,
    getToastConfig: ({ closestRestaurant }) => ({
      type: 'info',
      message: localizeString('CategorisedMenu.collectNotClosestStore', {
        restaurantName: closestRestaurant?.name,
      }),
      linkText: localizeString('CategorisedMenu.collectNotClosestStoreLink'),
      cancellable: false,
    }),
  },
  COLLECT_ADDRESS_TOO_FAR_AWAY: {
    condition: (inputs) =>
      isCollect(inputs) && isFartherThan(inputs.collectAddressDistanceThreshold, inputs),
    getToastConfig: () => ({
      type: 'info',
      message: localizeString('CategorisedMenu.collectAddressTooFarAway'),
      linkText: localizeString('CategorisedMenu.collectAddressTooFarAwayLink'),
      cancellable: false,
    }),
  },
  LOCATION_PERMISSIONS_NOT_GRANTED: {
    condition: ({ hasLocationPermission }) => hasLocationPermission === false,
    getToastConfig: () => ({
      type: 'info',
      message: localizeString('CategorisedMenu.locationPermissionsNotGranted'),
      linkText: localizeString('CategorisedMenu.locationPermissionsNotGrantedLink'),
      cancellable: false,
    }),
  },
});

/** The one notice to show. */
export function findMenuToast(
  inputs: MenuToastInputs,
  isCancelled: boolean,
): MenuToast | undefined {
  const config = generateNotificationConfig();
  return TOAST_PRIORITY.filter((id) => config[id].condition(inputs))
    .map((id) => ({ id, ...config[id].getToastConfig(inputs) }))
    .find(({ cancellable }) => !(isCancelled && cancellable));
}
