import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Step } from '#/ui-kit/components/progress/Step';

type Props = {
  numberOfSteps: number;
  /** Counts from 0; -1 before the first step. */
  currentStepIndex: number;
};

export const MultiStepProgressBarStepTestID = 'MultiStepProgressBar:Step';

const stepSize = 26;

/** A row of circles, filled up to the current step. */
export function MultiStepProgressBar({ numberOfSteps, currentStepIndex }: Props) {
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={localizeString('global.loading')}
      aria-valuemin={0}
      aria-valuemax={numberOfSteps}
      aria-valuenow={Math.min(Math.max(currentStepIndex + 1, 0), numberOfSteps)}
      style={[styles.row, { width: numberOfSteps * stepSize * 2.2 }]}
    >
      {Array.from({ length: numberOfSteps }, (_, index) => (
        <Step
          key={index}
          filled={index <= currentStepIndex}
          active={index === currentStepIndex}
          size={stepSize}
          testID={MultiStepProgressBarStepTestID}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
