import { ScreenNames } from '#/core/ScreenNames';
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
    name: ScreenNames.onboardingHome,
    component: OnboardingHome,
    options: () => ({ headerShown: false, title: localizeString('onboardingHome.headerText') }),
  },
  {
    name: ScreenNames.findARestaurant,
    component: FindARestaurant,
    options: () => ({ headerShown: false, title: localizeString('findRestaurant.heading') }),
  },
] as const;
