import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { localizeString } from '#/core/texts/localizeString';
import { AddressCard } from '#/ordering/addresses/AddressCard';
import { AddressList } from '#/screens/delivery/addresses/AddressList';
import { useSavedAddress } from '#/screens/delivery/addresses/useSavedAddress';
import { Pressable } from '#/ui-kit/components/layout/Pressable';

type Props = { onSelectAddress: (address: MemberAddress) => void };

export const testIds = {
  container: 'SavedAddress:Container',
  saveAddressListTestId: 'SavedAddress:View',
  addressCardPressTestId: 'AddressCard:AddressCardPress',
} as const;

/** The member's own addresses to deliver to. */
export function SavedAddress({ onSelectAddress }: Props) {
  const { trackEvent } = useEventTracker();
  const { deliveryAddresses } = useSavedAddress();
  const count = deliveryAddresses.length;

  const trackView = useEffectEvent(() =>
    trackEvent(events.recentAddressView, {
      recent_address_view: true,
      recent_address_count: count,
    }),
  );
  const ids = deliveryAddresses.map(({ addressId }) => addressId).join();
  useEffect(() => {
    if (ids) trackView();
  }, [ids]);

  if (count === 0) return null;
  return (
    <AddressList
      title={localizeString('deliveryAddress.recentAddressTitle')}
      testID={testIds.container}
      listTestID={testIds.saveAddressListTestId}
    >
      {deliveryAddresses.map((address, index) => (
        <Pressable
          key={address.addressId}
          accessibilityRole="button"
          onPress={() => {
            Keyboard.dismiss();
            trackEvent(events.selectRecentAddress, { recent_address_index: index });
            onSelectAddress(address);
          }}
          testID={testIds.addressCardPressTestId}
        >
          <AddressCard address={address} />
        </Pressable>
      ))}
    </AddressList>
  );
}
