import { events } from '#/core/analytics/events';
import { localizeString } from '#/core/texts/localizeString';
import type { AlertContextValue } from '#/providers/AlertProvider';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

type Props = Pick<AlertContextValue, 'closeAlert'> & { isVisible: boolean };

export const testIds = {
  close: 'UnsavedChangesModal:Close',
  leave: 'UnsavedChangesModal:Leave',
} as const;

/** Asks whether to leave a form and lose its changes; the alert's action leaves it. */
export function UnsavedChangesModal({ isVisible, closeAlert }: Props) {
  return (
    <LoadingModal
      isVisible={isVisible}
      onBackButtonPress={() => closeAlert()}
      titleText={localizeString('forms.unsavedChangesModalTitle')}
      descriptionText={localizeString('forms.unsavedChangesModalDescription')}
      icon={{ name: 'warning', color: 'warning' }}
    >
      <TrackedButton
        name={events.unsavedChangesModalClose}
        text={localizeString('forms.unsavedChangesModalClose')}
        onPress={() => closeAlert()}
        testID={testIds.close}
      />
      <TrackedButton
        type="secondary"
        name={events.unsavedChangesModalLeave}
        text={localizeString('forms.unsavedChangesModalLeave')}
        onPress={() => closeAlert({ invokeActionCallback: true })}
        testID={testIds.leave}
      />
    </LoadingModal>
  );
}
