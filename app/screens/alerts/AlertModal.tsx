import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useAlert, type AlertRecord } from '#/providers/AlertProvider';
import { ALERT_TYPE, type AlertType } from '#/ui-kit/alertTypes';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { kitImages } from '#/ui-kit/kitImages';
import { spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

type Props = { isVisible: boolean; alert: AlertRecord };

export const testIds = {
  positiveButton: 'AlertModal:PositiveButton',
  negativeButton: 'AlertModal:NegativeButton',
} as const;

const pictures: Partial<Record<AlertType, number>> = {
  [ALERT_TYPE.SUCCESS]: kitImages.rockHands,
  [ALERT_TYPE.ERROR_V3]: kitImages.error_boy,
};

/** An alert that asks for a decision: a button for each callback that it was given. */
export function AlertModal({ isVisible, alert }: Props) {
  const { clearAlert } = useAlert();
  const { header, message, buttonText, closeButtonText } = alert;
  const { actionCallback, onCloseCallback } = alert;

  /** The alert goes first, so that the callback can show another. Two quick presses are one. */
  function answer(callback: () => void) {
    if (clearAlert(alert)) callback();
  }

  const isQuestion = alert.type === ALERT_TYPE.WARNING_V2;
  return (
    <LoadingModal
      isVisible={isVisible}
      onBackButtonPress={isQuestion && onCloseCallback ? () => answer(onCloseCallback) : undefined}
      // Without an answer, as either may lead away from the link's page.
      onLinkOpen={isQuestion || alert.comesFirst ? undefined : () => clearAlert(alert)}
      spinner={false}
      titleText={header}
      descriptionText={message}
      image={pictures[alert.type]}
    >
      {actionCallback ? (
        <TrackedButton
          name={events.successModalPostive}
          text={buttonText}
          onPress={() => answer(actionCallback)}
          containerStyle={!onCloseCallback && styles.only}
          testID={testIds.positiveButton}
        />
      ) : null}
      {onCloseCallback ? (
        <TrackedButton
          type="secondary"
          name={events.successModalNegative}
          text={closeButtonText}
          onPress={() => answer(onCloseCallback)}
          testID={testIds.negativeButton}
        />
      ) : null}
    </LoadingModal>
  );
}

const styles = StyleSheet.create({
  only: { marginBottom: spacing.medium },
});
