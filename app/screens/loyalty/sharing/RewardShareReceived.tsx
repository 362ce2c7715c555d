import { useUser } from '#/core/member/UserProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { RewardClaim } from '#/screens/loyalty/sharing/RewardClaim';
import { ShareSignIn } from '#/screens/loyalty/sharing/ShareSignIn';
import { ShareVerifyEmail } from '#/screens/loyalty/sharing/ShareVerifyEmail';

/** Opened by a friend's link: claims the reward for the member, or asks a guest to sign in. */
export function RewardShareReceived({ route }: ScreenProps<ScreenNames.rewardShareReceived>) {
  const { user } = useUser();
  if (!user) return <ShareSignIn />;
  if (!user.checkEmail) return <ShareVerifyEmail />;
  return <RewardClaim promotionCode={route.params?.promotionCode} />;
}
