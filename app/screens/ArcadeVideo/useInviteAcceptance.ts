import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { logInfo } from '#/core/logging/logger';
import { usePromotions } from '#/promotions/PromotionsProvider';

/**
 * Accepts the game invite as soon as the result of the game shows, and returns the outcome.
 * `acceptAgain` gives false while another call is under way.
 */
export function useInviteAcceptance(message: string) {
  const { invite, refetchInvite, acceptInvite, inviteResponse, isLoading } = usePromotions();
  const isAccepting = useRef(false);
  const [hasLookedAgain, setLookedAgain] = useState(false);

  /** Reads the invite anew: if only the answer was lost, it is accepted, and another try fails. */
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
      .catch(lookAgain) // The failure is logged already.
      .finally(() => {
        isAccepting.current = false;
      });
    return true;
  }

  const acceptFirst = useEffectEvent(() => {
    if (accept()) logInfo(message);
  });
  // Before the first paint, as `inviteResponse` is still that of the last game.
  useLayoutEffect(() => acceptFirst(), []);

  const answer = inviteResponse?.acceptInvite;
  const accepted = answer?.status === 'Accepted' ? answer : null;
  return {
    /** True without `accepted` when only the answer was lost. */
    isAccepted: accepted !== null || (hasLookedAgain && invite?.status !== 'Pending'),
    accepted,
    isLoading,
    acceptAgain: accept,
  };
}
