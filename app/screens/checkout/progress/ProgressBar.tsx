import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { createSteps, SHORTEST_STEP } from '#/screens/checkout/progress/createSteps';
import type { CheckoutType } from '#/screens/checkout/progress/createSteps';
import { MultiStepProgressBar } from '#/ui-kit/components/progress/MultiStepProgressBar';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  type: CheckoutType;
  /** Whether the bank has reserved the money. */
  isPaid: boolean;
  /** Makes the current step and all that follow take the shortest time. */
  skipToEnd: boolean;
  /** The last step's time is up. */
  onComplete: () => void;
};

export const CheckoutProgressBarTitleTestID = 'CheckoutProgressBar:Title';

function getFooter(type: CheckoutType, isPaid: boolean): string {
  if (type === 'collect') return 'checkout.progressBarFooter';
  return isPaid
    ? 'checkoutVexaDelivery.progressBarFooter'
    : 'checkoutVexaDelivery.progressBarFooterUnpaid';
}

/** Shows the steps of an order by their usual times: nobody reports how far it really is. */
export function ProgressBar({ type, isPaid, skipToEnd, onComplete }: Props) {
  const [steps] = useState(() => createSteps(type));
  const [index, setIndex] = useState(0);
  const { titleKey, durationInMilliseconds } = steps[index];
  const title = localizeString(titleKey);
  useAnnouncement(title);

  const goOn = useEffectEvent(() => {
    if (index < steps.length - 1) setIndex(index + 1);
    else onComplete();
  });
  useEffect(() => {
    const timer = setTimeout(() => goOn(), skipToEnd ? SHORTEST_STEP : durationInMilliseconds);
    return () => clearTimeout(timer);
  }, [index, skipToEnd, durationInMilliseconds]);

  return (
    <View style={styles.column}>
      <Text
        type="largeBold"
        textAlign="center"
        aria-live="polite"
        testID={CheckoutProgressBarTitleTestID}
      >
        {title}
      </Text>
      <MultiStepProgressBar numberOfSteps={steps.length} currentStepIndex={index} />
      <Text type="medium" textAlign="center">
        {localizeString(getFooter(type, isPaid))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'center', gap: spacing.large },
});
