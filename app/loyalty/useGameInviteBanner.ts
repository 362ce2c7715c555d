import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useQrModalContext } from '#/providers/QrModalProvider';

/** The screens with a banner, as the settings name them. */
export type GameInvitePage = 'homePage' | 'rewardsPage';

/** The settings' banner for a page as things stand, and what a press on it does. */
export function useGameInviteBanner(page: GameInvitePage) {
  const { gameInviteImages, enableOxbowHoldEmGame } = useConfig();
  const { invite } = usePromotions();
  const { trackEvent } = useEventTracker();
  const { showQrCode } = useQrModalContext();
  const { navigate } = useNavigation();
  const whenOnline = useWhenOnline();

  const isPending = invite?.status === 'Pending';
  const game = enableOxbowHoldEmGame ? 'zul' : 'arcade';
  const image = gameInviteImages?.find(
    (each) => each.page === page && each.invite === isPending && each.game === game,
  );

  function play() {
    if (enableOxbowHoldEmGame) return navigate(ScreenNames.oxbowHoldEmGame);
    trackEvent(events.arcade_play);
    const arcade = { name: ScreenNames.arcadeVideo, params: { reward: invite?.reward } };
    resetTabs(ScreenNames.tabOffers, [arcade]);
  }

  const isPlayable = enableOxbowHoldEmGame || isPending;
  return {
    image,
    isPlayable,
    // Without a game to play, the member earns one at the counter, with a code that works offline.
    onPress: isPlayable ? () => whenOnline(play) : showQrCode,
  };
}
