import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { logInfo } from '#/core/logging/logger';
import { usePromotions } from '#/promotions/PromotionsProvider';

/**
 * Accepts the game invite as soon as the result of the game shows, and gives what came of it.
 * `acceptAgain` tells whether it has begun to; only one call is under way at a time.
 */
export function useInviteAcceptance(message: string) {
  const { invite, refetchInvite, acceptInvite, inviteResponse, isLoading } = usePromotions();
  const isAccepting = useRef(false);
  const [hasLookedAgain, setLookedAgain] = useState(false);

  /** When only the answer was lost, the invite is gone, and every further try is refused. */
  function lookAgain() {
    refetchInvite().then(
      () => setLookedAgain(true),
      () => {},
    );
  }

  function accept() {
    if (isAccepting.current) return false;
    isAccepting.current = true;
    acceptInvite()
      .catch(lookAgain) // It is logged, and shows in what there is of an answer.
      .finally(() => {
        isAccepting.current = false;
      });
    return true;
  }

  const acceptFirst = useEffectEvent(() => {
    if (accept()) logInfo(message);
  });
  // Before anything is painted, as until then the answer is that of the last game.
  useLayoutEffect(() => acceptFirst(), []);

  const answer = inviteResponse?.acceptInvite;
  const accepted = answer?.status === 'Accepted' ? answer : null;
  return {
    /** Without an answer nothing more is known of the reward. */
    isAccepted: accepted !== null || (hasLookedAgain && invite?.status !== 'Pending'),
    accepted,
    isLoading,
    acceptAgain: accept,
  };
}
