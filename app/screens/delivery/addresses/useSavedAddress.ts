import { useMember } from '#/core/member/MemberProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { useAlert } from '#/providers/AlertProvider';
import { pointOf } from '#/restaurants/addresses/addressGeocode';
import { useAddressOnMap } from '#/restaurants/addresses/useAddressOnMap';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { toCustomerAddress } from '#/screens/delivery/addresses/toCustomerAddress';

/** The member's saved delivery addresses, and what happens when one of them is picked. */
export function useSavedAddress() {
  const { addresses } = useMember();
  const { displayNoInternetAlert } = useAlert();
  const { selectCustomerAddress, setUserGeoLocation, setAddressQuery, fetchStores } =
    useFindDeliveryAddressAndStore();
  const showOnMap = useAddressOnMap();
  const deliveryAddresses = addresses.filter(({ metadata }) => metadata.isDelivery === true);

  /** Searches at the address's position. Without one, it does the same as `useAddressOnMap`. */
  async function onAddressSelection(saved: MemberAddress): Promise<boolean | undefined> {
    const address = toCustomerAddress(saved);
    const position = pointOf(address);
    if (!position) {
      setAddressQuery(address.summaryline ?? '');
      return showOnMap(address);
    }

    await selectCustomerAddress(address);
    setUserGeoLocation(position);
    const outcome = await fetchStores(address, position);
    // After a failure the lists stay, to try again.
    if (outcome === 'failed') displayNoInternetAlert();
    else if (outcome === 'answered') setAddressQuery(address.summaryline ?? '');
    return true;
  }

  return {
    deliveryAddresses,
    getDeliveryAddressById: (id: string) =>
      deliveryAddresses.find(({ addressId }) => addressId === id),
    getDeliveryAddressBySummaryLine: (text?: string) =>
      deliveryAddresses.find(({ summaryLine }) => summaryLine === text),
    onAddressSelection,
  };
}
