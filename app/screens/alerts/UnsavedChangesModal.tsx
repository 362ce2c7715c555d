import { events } from '#/core/analytics/events';
import { localizeString } from '#/core/texts/localizeString';
import type { AlertContextValue, AlertRecord } from '#/providers/AlertProvider';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

type Props = Pick<AlertContextValue, 'closeAlert'> & { isVisible: boolean; alert: AlertRecord };

export const testIds = {
  close: 'UnsavedChangesModal:Close',
  leave: 'UnsavedChangesModal:Leave',
} as const;

/** Asks whether to leave a form and lose its changes; the alert's action leaves it. */
export function UnsavedChangesModal({ isVisible, alert, closeAlert }: Props) {
  const words = alert.header
    ? alert
    : {
        header: localizeString('forms.unsavedChangesModalTitle'),
        message: localizeString('forms.unsavedChangesModalDescription'),
        buttonText: localizeString('forms.unsavedChangesModalClose'),
        closeButtonText: localizeString('forms.unsavedChangesModalLeave'),
      };
  return (
    <LoadingModal
      isVisible={isVisible}
      onBackButtonPress={() => closeAlert()}
      titleText={words.header}
      descriptionText={words.message}
      icon={{ name: 'warning', color: 'warning' }}
    >
      <TrackedButton
        name={events.unsavedChangesModalClose}
        text={words.buttonText}
        onPress={() => closeAlert()}
        testID={testIds.close}
      />
      <TrackedButton
        type="secondary"
        name={events.unsavedChangesModalLeave}
        text={words.closeButtonText}
        onPress={() => closeAlert({ invokeActionCallback: true })}
        testID={testIds.leave}
      />
    </LoadingModal>
  );
}
