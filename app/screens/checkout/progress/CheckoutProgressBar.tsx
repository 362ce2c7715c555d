import { useEffect, useState } from 'react';

import { SUCCESS_TIME, type CheckoutType } from '#/screens/checkout/progress/createSteps';
import { ProgressBar } from '#/screens/checkout/progress/ProgressBar';
import { Success } from '#/screens/checkout/progress/Success';

type Props = {
  /** Only the first value counts. */
  type: CheckoutType;
  /** Whether the bank has reserved the money. */
  isPaid: boolean;
  isCheckoutSuccessful: boolean;
  /** Makes the steps hurry, and is called at their end. */
  onStepsEnd?: () => void;
  /** The customer has seen the success. */
  onComplete: () => void;
};

/** Goes through the steps of an order until it succeeds, then shows the success for a moment. */
export function CheckoutProgressBar({
  type,
  isPaid,
  isCheckoutSuccessful,
  onStepsEnd,
  onComplete,
}: Props) {
  const [shownType] = useState(type);
  const [wasSuccessful, setWasSuccessful] = useState(isCheckoutSuccessful);
  const [isBarCompleted, setIsBarCompleted] = useState(false);
  // `isCheckoutSuccessful` may turn false again while the modal closes.
  if (isCheckoutSuccessful && !wasSuccessful) setWasSuccessful(true);

  useEffect(() => {
    if (isBarCompleted) onStepsEnd?.();
  }, [isBarCompleted, onStepsEnd]);

  const isSuccessShown = wasSuccessful && isBarCompleted;
  useEffect(() => {
    if (!isSuccessShown) return;
    const timer = setTimeout(onComplete, SUCCESS_TIME);
    return () => clearTimeout(timer);
  }, [isSuccessShown, onComplete]);

  if (isSuccessShown) return <Success type={shownType} />;
  return (
    <ProgressBar
      type={shownType}
      isPaid={isPaid}
      skipToEnd={wasSuccessful || onStepsEnd !== undefined}
      onComplete={() => setIsBarCompleted(true)}
    />
  );
}
