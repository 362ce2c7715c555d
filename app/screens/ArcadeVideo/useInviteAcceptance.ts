import { useEffectEvent, useLayoutEffect, useState } from 'react';

import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logInfo } from '#/core/logging/logger';
import { usePromotions } from '#/promotions/PromotionsProvider';

/** Accepts the game invite as soon as the result of the game shows, and returns the outcome. */
export function useInviteAcceptance(message: string) {
  const { invite, refetchInvite, acceptInvite, inviteResponse, isLoading } = usePromotions();
  const oneAtATime = useOneAtATime();
  const [hasLookedAgain, setLookedAgain] = useState(false);

  /** Reads the invite anew: if only the answer was lost, it is accepted, and another try fails. */
  function lookAgain() {
    refetchInvite().then(
      () => setLookedAgain(true),
      () => {},
    );
  }

  const accept = (onBegin: () => void) =>
    oneAtATime(async () => {
      onBegin();
      await acceptInvite().catch(lookAgain); // The failure is logged already.
    });

  const acceptFirst = useEffectEvent(() => void accept(() => logInfo(message)));
  // Before the first paint, as `inviteResponse` is still that of the last game.
  useLayoutEffect(() => acceptFirst(), []);

  const answer = inviteResponse?.acceptInvite;
  const accepted = answer?.status === 'Accepted' ? answer : null;
  return {
    /** True without `accepted` when only the answer was lost. */
    isAccepted: accepted !== null || (hasLookedAgain && invite?.status !== 'Pending'),
    accepted,
    isLoading,
    /** Calls `onBegin` unless another call is under way. */
    acceptAgain: accept,
  };
}
