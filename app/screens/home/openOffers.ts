import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';

/**
 * Shows the member's offers or rewards. Through the container, since it may follow a sign-in, by when
 * the home screen that led there can be another one.
 */
export function openOffers(tab: 'offers' | 'rewards') {
  navigationRef.navigate(ScreenNames.tabOffers, {
    screen: ScreenNames.rewardsAndOffers,
    params: { tab },
  });
}
