import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { RecentAddressCard } from '#/ordering/addresses/RecentAddressCard';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useRecentAddress } from '#/restaurants/addresses/recentAddressStore';
import { AddressList } from '#/screens/delivery/addresses/AddressList';

type Props = { onSelectAddress: (address: CustomerAddress) => void };

export const testIds = {
  container: 'RecentAddress:Container',
  recentAddressList: 'RecentAddress:View',
  addressCardPressTestId: 'RecentAddressCard:AddressCardPress',
} as const;

/** The addresses that this phone last ordered deliveries to. */
export function RecentAddress({ onSelectAddress }: Props) {
  const { trackEvent } = useEventTracker();
  const { recentAddresses, removeRecentAddressBySummaryLine } = useRecentAddress();

  const trackView = useEffectEvent(() => trackEvent(events.viewRecentAddresses));
  useEffect(() => {
    if (recentAddresses.length > 0) trackView();
  }, [recentAddresses]);

  if (recentAddresses.length === 0) return null;
  return (
    <AddressList
      title={localizeString('deliveryAddress.recentlyUsedAddressesTitle')}
      testID={testIds.container}
      listTestID={testIds.recentAddressList}
    >
      {recentAddresses.map((address) => (
        <RecentAddressCard
          key={address.id}
          address={address}
          onPress={() => {
            Keyboard.dismiss();
            trackEvent(events.recentAddressSelected);
            onSelectAddress(address);
          }}
          onDelete={(summaryline = '') => {
            Keyboard.dismiss();
            trackEvent(events.deleteRecentAddress);
            removeRecentAddressBySummaryLine(summaryline);
          }}
          testID={testIds.addressCardPressTestId}
        />
      ))}
    </AddressList>
  );
}
