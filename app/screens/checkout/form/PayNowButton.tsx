import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { usePaymentMethod } from '#/screens/checkout/form/paymentMethodField';
import type { CheckoutFormControl } from '#/screens/checkout/form/paymentMethodField';
import { Button } from '#/ui-kit/components/buttons/Button';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props<Values extends CheckoutFormValues, Output> = {
  /** Changes the look only: a press on the button of an invalid form shows its errors. */
  isValid: boolean;
  isLoading: boolean;
  onPress: () => void;
  formControl: CheckoutFormControl<Values, Output>;
  /** In place of every other label. */
  text?: string;
};

export const testIds = {
  button: 'PayNowButton:Button',
  activityIndicator: 'PayNowButton:ActivityIndicator',
} as const;

function getLabel(isLoading: boolean, isNewCard: boolean): string {
  if (isLoading) return localizeString('global.loading');
  // A new card still needs its billing address.
  return localizeString(isNewCard ? 'checkout.continue' : 'checkout.payNow');
}

/** Sends a checkout's form. */
export function PayNowButton<Values extends CheckoutFormValues, Output>({
  isValid,
  isLoading,
  onPress,
  formControl,
  text,
}: Props<Values, Output>) {
  const paymentMethod = usePaymentMethod(formControl);
  return (
    <Button
      type={isValid ? 'primary' : 'secondary'}
      text={text || getLabel(isLoading, paymentMethod?.type === 'Card')}
      disabled={isLoading}
      aria-busy={isLoading}
      showShadow
      onPress={onPress}
      testID={testIds.button}
    >
      {isLoading ? (
        <View style={styles.indicator}>
          {/* Hidden from screen readers, as the button's text says the same. */}
          <ActivityIndicator
            aria-hidden
            size="small"
            color={colors.white}
            testID={testIds.activityIndicator}
          />
        </View>
      ) : null}
    </Button>
  );
}

const styles = StyleSheet.create({
  indicator: { marginLeft: spacing.xSmall },
});
