import { useEffect, useState } from 'react';

import { MultiStepProgressBar } from '#/ui-kit/components/progress/MultiStepProgressBar';

type Props = {
  numberOfSteps: number;
  /** The duration of each step in milliseconds. */
  changeFrequency: number;
};

/** A progress bar that repeats its steps for as long as it shows. */
export function AutoMultiStepProgressBar({ numberOfSteps, changeFrequency }: Props) {
  const [currentStepIndex, setCurrentStepIndex] = useState(0);

  useEffect(() => {
    const timer = setInterval(
      () => setCurrentStepIndex((index) => (index + 1) % Math.max(numberOfSteps, 1)),
      changeFrequency,
    );
    return () => clearInterval(timer);
  }, [numberOfSteps, changeFrequency]);

  return <MultiStepProgressBar numberOfSteps={numberOfSteps} currentStepIndex={currentStepIndex} />;
}
