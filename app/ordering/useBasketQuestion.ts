import { useState } from 'react';

/** Asks the customer before a step that would empty the basket. */
export function useBasketQuestion() {
  const [question, setQuestion] = useState<{ answer: (isYes: boolean) => void }>();

  return {
    async ask(): Promise<boolean> {
      const isYes = await new Promise<boolean>((answer) => setQuestion({ answer }));
      setQuestion(undefined);
      return isYes;
    },
    isAsking: question !== undefined,
    answer: (isYes: boolean) => question?.answer(isYes),
  };
}
