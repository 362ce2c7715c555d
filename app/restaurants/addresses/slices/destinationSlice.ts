import { beginLocating } from '#/restaurants/addresses/addressRequests';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import { noAddressSearch } from '#/restaurants/addresses/slices/addressSearchSlice';
import type { QuoteSlice } from '#/restaurants/addresses/slices/quoteSlice';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type Destination = {
  selectedCustomerAddress: CustomerAddress | null;
  deliveryAddress: CustomerAddress | null;
  /** Where the delivery goes: the located address, then the pin on the map. */
  userGeoLocation: GeoPoint;
};

type DestinationFields = Destination & {
  /** The delivering restaurant that the customer chose. */
  selectedStore: RestaurantRecord | null;
  /** The order's own address, while the customer looks at others. */
  orderDestination: Destination | null;
};

export type DestinationSlice = DestinationFields & {
  setUserGeoLocation: (location: GeoPoint) => void;
  setChosenAddress: (address: CustomerAddress | null) => void;
  setDeliveryAddress: (address: CustomerAddress | null) => void;
  selectStore: (restaurant: RestaurantRecord | null) => void;
};

const nowhere: GeoPoint = { longitude: 0, latitude: 0 };

/** No chosen address and restaurant. The delivery address stays, for the next order. */
export const noDestination = {
  selectedStore: null,
  userGeoLocation: nowhere,
  selectedCustomerAddress: null,
  orderDestination: null,
} satisfies Partial<DestinationFields>;

/** Keeps the order's address when the customer first looks at another one. */
function keepDestination({
  selectedStore,
  orderDestination,
  selectedCustomerAddress,
  deliveryAddress,
  userGeoLocation,
}: DestinationFields): Pick<DestinationFields, 'orderDestination'> {
  const isKept = !selectedStore || orderDestination;
  return {
    orderDestination: isKept
      ? orderDestination
      : { selectedCustomerAddress, deliveryAddress, userGeoLocation },
  };
}

/**
 * The order's own address in place of the one that the customer looks at. The search ends, too, as
 * the restaurants that it found may not deliver there.
 */
export const withOrderDestination = (orderDestination: Destination) => ({
  ...orderDestination,
  ...noAddressSearch,
  orderDestination: null,
});

type Fields = DestinationFields & Pick<QuoteSlice, 'deliveryQuote'>;

/** Where the order goes, and which restaurant delivers it. */
export const createDestinationSlice = (
  set: (change: (state: Fields) => Partial<Fields>) => void,
): DestinationSlice => ({
  ...noDestination,
  deliveryAddress: null,

  setUserGeoLocation(userGeoLocation) {
    // Makes look-ups stale that are still on their way: this place is newer.
    beginLocating();
    set((state) => ({ ...keepDestination(state), userGeoLocation }));
  },
  setChosenAddress: (selectedCustomerAddress) =>
    set((state) => ({
      ...keepDestination(state),
      selectedCustomerAddress,
      // Without a chosen restaurant, the quote is left over from an order to another address.
      ...(!state.selectedStore && { deliveryQuote: null }),
    })),
  setDeliveryAddress: (deliveryAddress) =>
    set((state) => ({ ...keepDestination(state), deliveryAddress })),
  selectStore: (selectedStore) => set(() => ({ selectedStore })),
});
