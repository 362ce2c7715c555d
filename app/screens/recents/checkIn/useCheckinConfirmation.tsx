import { useRef, useState } from 'react';

import { useLastShown } from '#/core/hooks/useLastShown';
import { CheckinConfirmationModal } from '#/screens/recents/checkIn/CheckinConfirmationModal';

type Answer = { hasConfirmed: boolean };
type Restaurant = { restaurantName?: string; isClosed: boolean };
type Question = Restaurant & { answer: (hasConfirmed: boolean) => void };

/** Fails a question that is asked while another one is open. */
export class AlreadyAskingError extends Error {}

/** Asks customers who may be at the wrong place or too late whether they want to check in. */
export function useCheckinConfirmation() {
  const [question, setQuestion] = useState<Question | null>(null);
  const shown = useLastShown(question);
  // Two presses can come before the first question shows.
  const isAsking = useRef(false);

  function confirm(restaurant: Restaurant): Promise<Answer> {
    if (isAsking.current) {
      return Promise.reject(new AlreadyAskingError('Modal is already being displayed'));
    }
    isAsking.current = true;
    return new Promise((resolve) => {
      function answer(hasConfirmed: boolean) {
        isAsking.current = false;
        setQuestion(null);
        resolve({ hasConfirmed });
      }
      setQuestion({ ...restaurant, answer });
    });
  }

  const modal = shown && (
    <CheckinConfirmationModal
      isVisible={question !== null}
      restaurantName={shown.restaurantName}
      isClosed={shown.isClosed}
      onCancel={() => shown.answer(false)}
      onConfirm={() => shown.answer(true)}
    />
  );
  return { modal, confirm };
}
