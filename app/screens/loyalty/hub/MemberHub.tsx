import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import type { RouteParams } from '#/navigation/routeParams';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { LoyaltyScrollProvider } from '#/screens/loyalty/hub/LoyaltyScrollProvider';
import { LoyaltyTabs } from '#/screens/loyalty/hub/LoyaltyTabs';
import { OffersScreen } from '#/screens/loyalty/hub/offers/OffersScreen';
import { RewardsScreen } from '#/screens/loyalty/hub/rewards/RewardsScreen';
import { useRefreshLoyalty } from '#/screens/loyalty/hub/useRefreshLoyalty';

type Params = RouteParams[ScreenNames.rewardsAndOffers];

const tabOf = (params: Params) => (params?.tab === 'offers' ? 'offers' : 'rewards');

/** A member's rewards and offers. `params` may choose a tab and highlight a tile. */
export function MemberHub({ params }: { params: Params }) {
  const { isOffersAvailable } = useConfig();
  const [selected, setSelected] = useState<string>(tabOf(params));
  useReloads();
  useEmailReminder();

  // Each navigation brings a new `params` object, so the same tab can be asked for twice.
  const [followed, setFollowed] = useState(params);
  if (params !== followed) {
    setFollowed(params);
    if (params?.tab) setSelected(tabOf(params));
  }

  const rewards = {
    name: 'rewards',
    label: localizeString('loyalty.rewardTab'),
    Screen: RewardsScreen,
  };
  const offers = {
    name: ScreenNames.rewardsAndOffers,
    label: localizeString('loyalty.offerTab'),
    Screen: OffersScreen,
  };
  return (
    <LoyaltyScrollProvider promotionCode={params?.highlightPromotionCode}>
      <LoyaltyTabs
        tabs={isOffersAvailable ? [rewards, offers] : [rewards]}
        selected={selected}
        onSelect={setSelected}
      />
    </LoyaltyScrollProvider>
  );
}

/** Reloads what the hub shows when it opens, when the address is confirmed, and back online. */
function useReloads() {
  const { user } = useUser();
  const { isConnected } = useNetworkConnectionContext();
  const refresh = useEffectEvent(useRefreshLoyalty().refresh);
  useEffect(() => void refresh(), [isConnected, user?.checkEmail]);
}

/** Asks for a confirmed address each time the hub comes into view. */
function useEmailReminder() {
  const isSeen = useIsFocused();
  const { getIsOkToProceed } = useProtectedScreen();
  const remind = useEffectEvent(() => void getIsOkToProceed());
  useEffect(() => {
    if (isSeen) remind();
  }, [isSeen]);
}
