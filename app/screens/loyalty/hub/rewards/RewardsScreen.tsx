import { events } from '#/core/analytics/events';
import { GameInviteBanner } from '#/loyalty/GameInviteBanner';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useLoyaltyScrollAnimation } from '#/screens/loyalty/hub/LoyaltyScrollProvider';
import { LoyaltyScrollView } from '#/screens/loyalty/hub/LoyaltyScrollView';
import { ActiveRewards } from '#/screens/loyalty/hub/rewards/ActiveRewards';
import { PastRewards } from '#/screens/loyalty/hub/rewards/PastRewards';
import { useOpenPromotion } from '#/screens/loyalty/hub/useOpenPromotion';
import { useTrackFirstView } from '#/screens/loyalty/hub/useTrackFirstView';
import { SharingTutorialBanner } from '#/screens/loyalty/sharing/SharingTutorialBanner';

/** The member's rewards, and what became of earlier ones. */
export function RewardsScreen() {
  const promotions = usePromotions();
  const { scrollViewRef, contentRef, highlightPromotion } = useLoyaltyScrollAnimation();
  const openPromotion = useOpenPromotion();
  useTrackFirstView(events.viewRewardsList);

  return (
    <LoyaltyScrollView
      scrollViewRef={scrollViewRef}
      contentRef={contentRef}
      onResize={highlightPromotion}
    >
      <GameInviteBanner screenName="rewardsPage" />
      <SharingTutorialBanner />
      <ActiveRewards
        activeRewards={promotions.activeRewards}
        isError={promotions.getPromotionsError}
        isLoading={promotions.isAwaitingPromotions}
        onPress={openPromotion}
      />
      {promotions.getPromotionsError ? null : <PastRewards pastRewards={promotions.pastRewards} />}
    </LoyaltyScrollView>
  );
}
