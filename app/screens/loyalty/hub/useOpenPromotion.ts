import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { useWhenOnline } from '#/notices/useWhenOnline';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { toPromotionParams } from '#/screens/loyalty/rewardDetail/toPromotionParams';

/** Opens the reward or offer whose tile was pressed. */
export function useOpenPromotion() {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const whenOnline = useWhenOnline();

  return (promotion: PromotionItem) =>
    whenOnline(() => {
      const { isReward, posItemId, name } = promotion;
      trackEvent(isReward ? events.viewReward : events.viewOffer, {
        product_id: posItemId,
        product_name: name,
      });
      const route = isReward ? ScreenNames.yourRewardScreen : ScreenNames.yourOfferScreen;
      navigate(route, toPromotionParams(promotion));
    });
}
