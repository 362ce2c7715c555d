import { useRef, useState, type RefObject } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import type { MemberAddress } from '#/core/member/memberTypes';
import { numberRequests } from '#/core/time/numberRequests';
import { useExpandSuggestion } from '#/ordering/addresses/useExpandSuggestion';
import { useLookUpAlert } from '#/ordering/addresses/useLookUpAlert';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRecentAddress } from '#/restaurants/addresses/recentAddressStore';
import { useAddressOnMap } from '#/restaurants/addresses/useAddressOnMap';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { useSavedAddress } from '#/screens/delivery/addresses/useSavedAddress';
import type { AutocompleteController } from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';

const { selectFullAddress, selectPartAddress } = actions.searchAndResultVexaDeliveryActions;

export type AddressChoice = ReturnType<typeof useAddressChoice>;

/** Every way to an address: typed and picked from the suggestions, recent, or saved. */
export function useAddressChoice(field: RefObject<AutocompleteController | null>) {
  const { trackEvent } = useEventTracker();
  const alertOfFailure = useLookUpAlert();
  const { searchForAddress } = useFindDeliveryAddressAndStore();
  const showOnMap = useAddressOnMap();
  const recent = useRecentAddress();
  const saved = useSavedAddress();
  const [isLocating, setIsLocating] = useState(false);
  const [isLocatable, setIsLocatable] = useState(true);
  const [numberChoice] = useState(numberRequests);
  const hasBegun = useRef(false);
  /** What was typed, until an address is chosen. */
  const typed = useRef('');

  function beginChoice(text = '') {
    hasBegun.current = true;
    typed.current = text;
    return numberChoice();
  }

  /** Shows the address in the field and runs `goOn`, which tells whether its place is known. */
  async function follow(summaryLine: string, goOn: () => Promise<boolean | undefined>) {
    const isNewest = beginChoice();
    field.current?.setText(summaryLine);
    field.current?.close();
    setIsLocatable(true);
    setIsLocating(true);
    const isLocated = await goOn();
    if (!isNewest()) return;
    setIsLocating(false);
    setIsLocatable(isLocated !== false);
  }

  async function search(text: string) {
    beginChoice(text);
    setIsLocating(false);
    setIsLocatable(true);
    // Searches everywhere, not only in the street that was opened before.
    alertOfFailure(await searchForAddress(text, ''));
  }

  /** Repeats the last search, without a second alert if it fails again. */
  function searchAgain() {
    if (typed.current) void searchForAddress(typed.current, '');
  }

  // If the field has kept its focus, no new `onFocus` repeats the search.
  useReturnToNetwork(() => {
    const { foundSearchedAddresses, isAddressUnknown } = useFindRestaurantStore.getState();
    if (foundSearchedAddresses.length === 0 && !isAddressUnknown) searchAgain();
  });

  const selectFull = (address: CustomerAddress) =>
    follow(address.summaryline ?? '', () => showOnMap(address));
  const expandSuggestion = useExpandSuggestion((address) => void selectFull(address));

  function selectSuggestion(id: string) {
    const { accurateSearchedAddresses, foundSearchedAddresses } = useFindRestaurantStore.getState();
    const isFull = accurateSearchedAddresses.length > 0;
    const listed = isFull ? accurateSearchedAddresses : foundSearchedAddresses;
    const address = listed.find((each) => String(each.id) === id);
    if (address && isFull) {
      void selectFull(address);
    } else if (address) {
      field.current?.open();
      void expandSuggestion(address);
    }
    trackEvent(events.buttonClick, { actionName: isFull ? selectFullAddress : selectPartAddress });
    trackEvent(events.selectFullAddress);
  }

  const selectSaved = (address: MemberAddress) =>
    follow(address.summaryLine ?? '', () => saved.onAddressSelection(address));

  function selectRecent(address: CustomerAddress) {
    const known = saved.getDeliveryAddressBySummaryLine(address.summaryline);
    if (known) return selectSaved(known);
    return follow(address.summaryline ?? '', () => recent.onAddressSelection(address));
  }

  return {
    isLocating,
    /** False once the place of the chosen address turns out to be unknown. */
    isLocatable,
    /** Whether the customer, or a link for them, has typed or picked anything yet. */
    hasBegun: () => hasBegun.current,
    search,
    searchAgain,
    selectSuggestion,
    selectRecent,
    selectSaved,
  };
}
