import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { FloatingButton } from '#/ui-kit/components/buttons/FloatingButton';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  itemCount: number;
  total: string | undefined;
  /** Whether the app and this restaurant take orders. */
  isAvailable: boolean;
  /** Whether the basket can be ordered as it is. */
  isValid: boolean;
  isDisabled: boolean;
  isValidating: boolean;
  onPress: () => void;
};

export const GoToCheckoutBtnTestId = 'Basket:GoToCheckoutButton';

export const testIds = {
  basketActivityIndicator: 'ActivityIndicator:BasketActivityIndicator',
} as const;

/** The button to the checkout, with the number of items and the total. */
export function CheckoutButton({
  itemCount,
  total,
  isAvailable,
  isValid,
  isDisabled,
  isValidating,
  onPress,
}: Props) {
  const hasFigures = isAvailable && !isValidating;
  return (
    <FloatingButton
      type={isValid ? 'primary' : 'secondary'}
      showShadow
      text={localizeString(isAvailable ? 'basket.goToCheckout' : 'global.mobileOrderNotAvailable')}
      leftText={hasFigures ? String(itemCount) : undefined}
      extraText={hasFigures ? total : undefined}
      disabled={isDisabled}
      onPress={onPress}
      testID={GoToCheckoutBtnTestId}
    >
      {isValidating ? (
        <View style={styles.indicator}>
          <Spinner size={20} colorName="white" testID={testIds.basketActivityIndicator} />
        </View>
      ) : null}
    </FloatingButton>
  );
}

const styles = StyleSheet.create({
  indicator: { marginLeft: spacing.xSmall },
});
