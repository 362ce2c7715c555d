import { createContext, useContext, useLayoutEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useMember } from '#/core/member/MemberProvider';
import type { AddressFields, AddressMetadata, AnsweredAddress } from '#/core/member/memberTypes';
import { mapPostcoderAddress } from '#/ordering/addresses/mapPostcoderAddress';
import { useLatLng } from '#/restaurants/addresses/addressGeocode';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { restoreOrderDestination } from '#/restaurants/addresses/orderDestination';

type Draft = { address?: AddressFields; addressName?: string; metadata?: AddressMetadata };

type CreateAddress = {
  /** The address being created. */
  address?: AddressFields;
  /**
   * Takes over an address that was looked up, and finds its place. False if another was set since.
   */
  addPostcoderAddress: (found: CustomerAddress) => Promise<boolean>;
  setAddress: (address: AddressFields) => void;
  setAddressName: (addressName: string) => void;
  setMetadata: (metadata: AddressMetadata) => void;
  /** Returns the address as saved, if the address book tells; fails as `createAddress` does. */
  saveAddress: () => Promise<AnsweredAddress | undefined>;
  isCreatingAddress: boolean;
  /** Where the address lies; the delivery search has the same place. */
  location: GeoPoint;
  setLocation: (location: GeoPoint) => void;
};

/** Empty outside the provider, where nobody asks in the running app. */
export const CreateAddressContext = createContext({} as CreateAddress);

export const useCreateAddress = () => useContext(CreateAddressContext);

/** Collects what several screens tell of a new address, and saves it in the address book. */
export function CreateAddressProvider({ children }: PropsWithChildren) {
  const { createAddress, isCreatingAddress } = useMember();
  const { findLatLong, userGeoLocation, setLatLng } = useLatLng();
  // Not React state, as `saveAddress` must read what was set a moment ago, before the next drawing.
  const [draft] = useState(() => createStore<Draft>(() => ({})));
  const { address } = useStore(draft);

  // A layout effect, as the next screen reads the order's address at once.
  useLayoutEffect(() => restoreOrderDestination, []);

  async function addPostcoderAddress(found: CustomerAddress) {
    const { addressName } = draft.getState();
    draft.setState({ address: { ...mapPostcoderAddress(found), addressName } });
    const { summaryline: summaryLine, postcode: postCode, latitude, longitude } = found;
    if (!summaryLine || !postCode) return true;
    return findLatLong({ summaryLine, postCode, latitude, longitude });
  }

  async function saveAddress() {
    const { address: fields, addressName, metadata = {} } = draft.getState();
    const { latitude, longitude } = useFindRestaurantStore.getState().userGeoLocation;
    restoreOrderDestination();
    return createAddress({
      ...fields,
      addressName,
      latitude: String(latitude),
      longitude: String(longitude),
      metadata,
    });
  }

  return (
    <CreateAddressContext
      value={{
        address,
        addPostcoderAddress,
        setAddress: (fields) => draft.setState({ address: fields }),
        setAddressName: (addressName) => draft.setState({ addressName }),
        setMetadata: (metadata) => draft.setState({ metadata }),
        saveAddress,
        isCreatingAddress,
        location: userGeoLocation,
        setLocation: setLatLng,
      }}
    >
      {children}
    </CreateAddressContext>
  );
}
