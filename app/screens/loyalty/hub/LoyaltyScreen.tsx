import { useUser } from '#/core/member/UserProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { LoyaltyLoggedOutScreen } from '#/screens/loyalty/hub/LoyaltyLoggedOutScreen';
import { MemberHub } from '#/screens/loyalty/hub/MemberHub';

/** The hub of the loyalty tab: a member's rewards and offers, or what a guest misses. */
export function LoyaltyScreen({ route }: ScreenProps<ScreenNames.rewardsAndOffers>) {
  const { user } = useUser();
  if (!user) return <LoyaltyLoggedOutScreen />;
  return <MemberHub key={user.externaluserid} params={route.params} />;
}
