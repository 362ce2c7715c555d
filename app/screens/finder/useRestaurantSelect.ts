import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { ScreenNames } from '#/core/ScreenNames';
import { getBranchAttributions } from '#/navigation/deepLinks/attribution';
import { handleBranchParams } from '#/navigation/deepLinks/handleDeepLink';
import { pauseLinks } from '#/navigation/deepLinks/linkQueue';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import type { FinderParams } from '#/navigation/routeParams';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { mayChooseRestaurant } from '#/ordering/askToClearBasket';
import { useChangeCountryForLocalisation } from '#/ordering/useChangeCountryForLocalisation';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useRecentSearchesStore } from '#/restaurants/search/recentSearchesStore';
import type { FoundRestaurant } from '#/screens/finder/results/foundRestaurants';

/** Chooses a restaurant and leads on to where the finder was opened for. */
export function useRestaurantSelect(
  searchText: string,
  { isOnboarding, goHome, goToCheckout }: FinderParams,
) {
  const navigation = useNavigation();
  const openLink = useAppDeepLinkTo();
  const { trackEvent } = useEventTracker();
  const { showProgress, showChoiceFailureAlert } = useRestaurantNotices();
  const whenOnline = useWhenOnline();
  const { refreshRewards } = usePromotions();
  const addRecentSearch = useRecentSearchesStore((store) => store.addRecentSearch);
  const { handleLocalisationWithCountry, returnToCountry } = useChangeCountryForLocalisation();
  const isChoosing = useRef(false);

  async function choose({ refid, countryCode }: FoundRestaurant) {
    const hasCountryChanged = await switchCountryCode(countryCode);
    const isLoaded = await handleLocalisationWithCountry(hasCountryChanged, refid, refreshRewards);
    if (!isLoaded) throw new Error(`Can't load the menu of restaurant ${refid}`);
    // On a full phone, the next start asks again.
    if (isOnboarding) await setOnboardingComplete().catch(logError);
  }

  async function completeOnboarding() {
    const params = { searchText, isOnboarding: true };
    navigation.reset({ index: 0, routes: [{ name: ScreenNames.tabs, params }] });
    const attribution = await getBranchAttributions();
    const path = attribution?.$deeplink_path;
    await openLink(handleBranchParams(attribution) ?? (typeof path === 'string' ? path : null));
  }

  function leave() {
    if (goToCheckout) navigation.navigate(ScreenNames.basket, {});
    else if (goHome) navigation.navigate(ScreenNames.home, {});
    // The browser's back button may have closed the finder meanwhile.
    else if (navigation.isFocused()) navigation.goBack();
  }

  async function select(restaurant: FoundRestaurant, index: number) {
    if (!(await mayChooseRestaurant(restaurant.refid))) return;
    // Stays locked until the finder has gone: a second press can come before the notice shows.
    if (isChoosing.current) return;
    isChoosing.current = true;
    trackEvent(events.setLocale, {
      localisationDate: String(new Date()),
      localisation: true,
      restauranName: restaurant.name,
      restaurantId: restaurant.refid,
      restaurantOrder: index + 1,
      actionName: actions.findARestaurant.selectRestaurant,
    });
    trackEvent(events.recentlySearchedAdded);
    addRecentSearch(searchText);

    const countryBefore = getUserCountryCode();
    const closeProgress = showProgress(restaurant.countryCode !== countryBefore);
    // The end of the choice would lead away from their pages.
    const releaseLinks = pauseLinks();
    try {
      await choose(restaurant);
    } catch (error) {
      logError(error);
      await returnToCountry(countryBefore).catch((failure: unknown) => logError(failure));
      isChoosing.current = false;
      showChoiceFailureAlert(restaurant.refid);
      return;
    } finally {
      releaseLinks();
    }
    closeProgress();
    if (isOnboarding) completeOnboarding().catch(logError);
    else leave();
  }

  return (restaurant: FoundRestaurant, index: number) =>
    whenOnline(() => select(restaurant, index));
}
