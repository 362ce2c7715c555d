import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** Without a title and a message, the texts of a failed payment show. */
  title?: string;
  message?: string;
  /** "Return to Checkout" when it isn't given. */
  buttonText?: string;
  onPress: () => void;
  /** Adds a second button. */
  onPayAgain?: () => void;
};

export const testIds = {
  title: 'OrderModalFail:Title',
  message: 'OrderModalFail:Message',
  button: 'OrderModalFailButtonTestId',
} as const;

/** Says why there is no order, or that nobody knows, and leads on. */
export function OrderFailureComponent({ title, message, buttonText, onPress, onPayAgain }: Props) {
  const shownTitle = title || localizeString('checkout.paymentFailureTitle');
  const shownMessage = message || localizeString('checkout.paymentFailureMessage');
  useAnnouncement(`${shownTitle}. ${shownMessage}`);
  return (
    <CenterContainer style={styles.column}>
      <Icon name="newErrorOutline" size={100} colorName="error" />
      <Text type="title" textAlign="center" role="alert" testID={testIds.title}>
        {shownTitle}
      </Text>
      <Text type="medium" textAlign="center" testID={testIds.message}>
        {shownMessage}
      </Text>
      <Button
        type="secondary"
        text={buttonText || localizeString('checkout.failureModalButtonText')}
        onPress={onPress}
        testID={testIds.button}
      />
      {onPayAgain ? (
        <Button type="tertiary" text={localizeString('checkout.payAgain')} onPress={onPayAgain} />
      ) : null}
    </CenterContainer>
  );
}

const styles = StyleSheet.create({ column: { flex: 1, gap: spacing.medium } });
