import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { onRetry: () => void };

export const testIds = {
  error: 'GetSavedCardsError:PaymentCardSelection',
  retryButton: 'RetryGetSavedCards:PaymentCardSelection',
} as const;

/** In place of saved cards that could not be loaded. */
export function CardListError({ onRetry }: Props) {
  const message = localizeString('paymentCards.savedCardsErrorText');
  useAnnouncement(message);
  return (
    <View style={styles.block} testID={testIds.error}>
      <Text type="large" textAlign="center" role="alert">
        {message}
      </Text>
      <Button
        type="secondary"
        text={localizeString('paymentCards.retryButtonText')}
        onPress={onRetry}
        testID={testIds.retryButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.medium, paddingVertical: spacing.large },
});
