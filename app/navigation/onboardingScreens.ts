import { localizeString } from '#/core/texts/localizeString';
import { lazyScreen } from '#/navigation/lazyScreen';

const OnboardingHome = lazyScreen(
  async () => (await import('#/screens/onboarding/OnboardingHome')).OnboardingHome,
);
const FindARestaurant = lazyScreen(
  async () => (await import('#/screens/finder/FindARestaurant')).FindARestaurant,
);

/** The routes for a customer who hasn't chosen a restaurant yet. */
export const onboardingScreens = [
  {
    name: 'localise_find_local',
    component: OnboardingHome,
    options: () => ({ headerShown: false, title: localizeString('onboardingHome.headerText') }),
  },
  {
    name: 'localise_find_a_restaurant_map',
    component: FindARestaurant,
    options: () => ({ headerShown: false, title: localizeString('findRestaurant.heading') }),
  },
] as const;
