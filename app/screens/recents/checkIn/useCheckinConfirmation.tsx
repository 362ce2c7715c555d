import { useRef, useState } from 'react';

import { CheckinConfirmationModal } from '#/screens/recents/checkIn/CheckinConfirmationModal';

type Answer = { hasConfirmed: boolean };
type Question = { restaurantName?: string; answer: (hasConfirmed: boolean) => void };

/** Fails a question that is asked while another one is open. */
export class AlreadyAskingError extends Error {}

/** Asks customers who may not be at the restaurant whether they want to check in. */
export function useCheckinConfirmation() {
  const [question, setQuestion] = useState<Question>();
  // Two presses can come before the first question shows.
  const isAsking = useRef(false);

  function confirm({ restaurantName }: Pick<Question, 'restaurantName'>): Promise<Answer> {
    if (isAsking.current) {
      return Promise.reject(new AlreadyAskingError('Modal is already being displayed'));
    }
    isAsking.current = true;
    return new Promise((resolve) => {
      function answer(hasConfirmed: boolean) {
        isAsking.current = false;
        setQuestion(undefined);
        resolve({ hasConfirmed });
      }
      setQuestion({ restaurantName, answer });
    });
  }

  const modal = question && (
    <CheckinConfirmationModal
      restaurantName={question.restaurantName}
      onCancel={() => question.answer(false)}
      onConfirm={() => question.answer(true)}
    />
  );
  return { modal, confirm };
}
