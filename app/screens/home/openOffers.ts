import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';

/**
 * Shows the member's offers or rewards. Uses `navigationRef`, as the home screen that was pressed
 * may be gone after a sign-in.
 */
export function openOffers(tab: 'offers' | 'rewards') {
  navigationRef.navigate(ScreenNames.tabOffers, {
    screen: ScreenNames.rewardsAndOffers,
    params: { tab },
  });
}
