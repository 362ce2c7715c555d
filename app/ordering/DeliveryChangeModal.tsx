import { ScrollView, StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  isVisible: boolean;
  /** "changeToPickUp", "clearBasket" or "restaurantClosed"; any other text is shown as it is. */
  errorType: string;
  onSubmit: () => void;
  onCancel: () => void;
  /** Called when it has closed. */
  onModalHide?: () => void;
};

export const DeliveryChangeModalTestId = 'DeliveryChangeModal';
export const SubmitBtnTestId = 'DeliveryChangeModal:SubmitButton';
export const CancelBtnTestId = 'DeliveryChangeModal:CancelButton';

type Question = { title: string; text: string; submit: string };

const questions: Partial<Record<string, Question>> = {
  changeToPickUp: {
    title: 'deliveryAddress.driverUnavailableTitle',
    text: 'deliveryAddress.driverUnavailableDescription',
    submit: 'deliveryAddress.changeToPickUpButton',
  },
  clearBasket: {
    title: 'basket.clearBasketTitle',
    text: 'basket.clearBasketDesc',
    submit: 'basket.clearBasketButton',
  },
  restaurantClosed: {
    title: 'deliveryAddress.restaurantclosed',
    text: 'deliveryAddress.driverUnavailableDescription',
    submit: 'deliveryAddress.changeToPickUpButton',
  },
};

/** Asks before a change that costs the customer the basket or the delivery. */
export function DeliveryChangeModal({
  isVisible,
  errorType,
  onSubmit,
  onCancel,
  onModalHide,
}: Props) {
  const question = questions[errorType] ?? {
    title: errorType,
    text: errorType,
    submit: errorType,
  };
  const title = localizeString(question.title);

  return (
    <Modal
      isVisible={isVisible}
      onModalHide={onModalHide}
      onBackButtonPress={onCancel}
      isMobile
      accessibilityLabel={title}
      testID={DeliveryChangeModalTestId}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Text type="title" textAlign="center" accessibilityRole="header">
          {title}
        </Text>
        <Text type="medium" textAlign="center">
          {localizeString(question.text)}
        </Text>
        <Button
          text={localizeString(question.submit)}
          onPress={onSubmit}
          testID={SubmitBtnTestId}
        />
        <Button
          type="secondary"
          text={localizeString('basket.clearBasketButtonCancel')}
          onPress={onCancel}
          testID={CancelBtnTestId}
        />
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // As high as its content, but never higher than the screen.
  scroll: { flexGrow: 0 },
  content: { gap: spacing.medium },
});
