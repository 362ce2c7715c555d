import { OnboardingFinderPlaceholder } from '#/screens/onboarding/OnboardingFinderPlaceholder';
import { OnboardingHome } from '#/screens/onboarding/OnboardingHome';

/** The routes of a customer who hasn't chosen a restaurant yet. */
export const onboardingScreens = [
  {
    name: 'localise_find_local',
    component: OnboardingHome,
    options: { headerShown: false },
  },
  {
    name: 'localise_find_a_restaurant_map',
    component: OnboardingFinderPlaceholder,
    options: { headerShown: false },
  },
] as const;
