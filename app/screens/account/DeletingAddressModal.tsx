import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useMember } from '#/core/member/MemberProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import type { InformationBoxProps } from '#/ui-kit/components/cards/InformationBox';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

type DeletionState = 'FirstOpen' | 'Deleting' | 'Deleted' | 'Error';

export const testIds = {
  promptConfirmButton: 'Button:PromptConfirm',
  promptCancelButton: 'Button:PromptCancel',
  errorButtonClose: 'Button:ErrorClose',
  successButtonClose: 'Button:SuccessClose',
} as const;

const icons: Partial<Record<DeletionState, InformationBoxProps['icon']>> = {
  FirstOpen: { name: 'newErrorOutline', color: 'error' },
  Deleted: { name: 'checkedRadioButtonOutlined', color: 'green' },
  Error: { name: 'newErrorOutline', color: 'error' },
};

const titles: Record<DeletionState, string> = {
  FirstOpen: 'deleteAddress.promptTitle',
  Deleting: 'deleteAddress.deletionInProgressTitle',
  Deleted: 'deleteAddress.successTitle',
  Error: 'deleteAddress.errorTitle',
};

const descriptions: Record<DeletionState, string> = {
  FirstOpen: 'deleteAddress.promptDescription',
  Deleting: 'deleteAddress.deletionInProgressDescription',
  Deleted: 'deleteAddress.successDescription',
  Error: 'deleteAddress.errorDefaultDescription',
};

/** Deletes a saved address once the member has confirmed it, and tells what came of it. */
export function DeletingAddressModal({ route }: ScreenProps<ScreenNames.deleteAddressModal>) {
  const goBack = useGoBack();
  const { deleteAddress } = useMember();
  const oneAtATime = useOneAtATime();
  const [state, setState] = useState<DeletionState>('FirstOpen');
  const [errorKey, setErrorKey] = useState<string>();

  async function confirm() {
    setState('Deleting');
    try {
      const deletedId = await deleteAddress(route.params.address.addressId);
      setState(deletedId ? 'Deleted' : 'Error');
    } catch (failure) {
      setErrorKey(errorKeyOf(failure, descriptions.Error));
      setState('Error');
    }
  }

  return (
    // One modal for all states, so that it changes in place.
    <LoadingModal
      isVisible
      onBackButtonPress={state === 'Deleting' ? undefined : goBack}
      icon={icons[state]}
      titleText={localizeString(titles[state])}
      descriptionText={localizeString(errorKey ?? descriptions[state])}
    >
      {state === 'FirstOpen' ? (
        <>
          <TrackedButton
            name={events.confirm_address_delete}
            text={localizeString('deleteAddress.promptConfirmText')}
            onPress={() => void oneAtATime(confirm)}
            testID={testIds.promptConfirmButton}
          />
          <TrackedButton
            type="secondary"
            name={events.cancel_address_delete}
            text={localizeString('deleteAddress.promptCancelText')}
            onPress={goBack}
            testID={testIds.promptCancelButton}
          />
        </>
      ) : null}
      {state === 'Deleted' ? (
        <TrackedButton
          name={events.close_delete_address_modal_success}
          text={localizeString('deleteAddress.closeModal')}
          onPress={goBack}
          testID={testIds.successButtonClose}
        />
      ) : null}
      {state === 'Error' ? (
        <TrackedButton
          name={events.close_delete_address_modal_error}
          text={localizeString('deleteAddress.closeModal')}
          onPress={goBack}
          testID={testIds.errorButtonClose}
        />
      ) : null}
    </LoadingModal>
  );
}
