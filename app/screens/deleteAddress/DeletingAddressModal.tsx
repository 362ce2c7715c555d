import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { isError } from '#/core/logging/errorMessage';
import { useMember } from '#/core/member/MemberProvider';
import { localizeString } from '#/core/texts/localizeString';
import { isRecord } from '#/core/utils/isRecord';
import type { ScreenProps } from '#/navigation/routeParams';
import { LoadingModal } from '#/ui-kit/components/LoadingModal';
import { Button } from '#/ui-kit/tracked/Button';

import { PromptModal } from './PromptModal';

type Deletion =
  { state: 'FirstOpen' | 'Deleting' | 'Deleted' } | { state: 'Error'; errorKey: string };

export const testIds = {
  errorButtonClose: 'Button:ErrorClose',
  successButtonClose: 'Button:SuccessClose',
} as const;

const defaultErrorKey = 'deleteAddress.errorDefaultDescription';

/** The text that the service names for a failure, in a message that is then JSON. */
function errorKeyOf(failure: unknown): string {
  try {
    const details: unknown = isError(failure) ? JSON.parse(failure.message) : undefined;
    if (isRecord(details) && typeof details.translationKey === 'string') {
      return details.translationKey || defaultErrorKey;
    }
  } catch {
    // A message in plain words is for the log, which has it.
  }
  return defaultErrorKey;
}

/** Deletes a saved address once the member has confirmed it, and tells what came of it. */
export function DeletingAddressModal({ route }: ScreenProps<'deleteAddressModal'>) {
  const { goBack } = useNavigation();
  const { deleteAddress } = useMember();
  const [deletion, setDeletion] = useState<Deletion>({ state: 'FirstOpen' });

  async function confirm() {
    setDeletion({ state: 'Deleting' });
    try {
      const deletedId = await deleteAddress(route.params.address.addressId);
      setDeletion(deletedId ? { state: 'Deleted' } : { state: 'Error', errorKey: defaultErrorKey });
    } catch (failure) {
      setDeletion({ state: 'Error', errorKey: errorKeyOf(failure) });
    }
  }

  switch (deletion.state) {
    case 'FirstOpen':
      return <PromptModal onConfirmPress={() => void confirm()} />;
    case 'Deleting':
      return (
        <LoadingModal
          isVisible
          titleText={localizeString('deleteAddress.deletionInProgressTitle')}
          descriptionText={localizeString('deleteAddress.deletionInProgressDescription')}
        />
      );
    case 'Deleted':
      return (
        <LoadingModal
          isVisible
          icon={{ name: 'checkedRadioButtonOutlined', color: 'green' }}
          titleText={localizeString('deleteAddress.successTitle')}
          descriptionText={localizeString('deleteAddress.successDescription')}
        >
          <Button
            name={events.close_delete_address_modal_success}
            text={localizeString('deleteAddress.closeModal')}
            onPress={() => goBack()}
            testID={testIds.successButtonClose}
          />
        </LoadingModal>
      );
    case 'Error':
      return (
        <LoadingModal
          isVisible
          icon={{ name: 'newErrorOutline', color: 'error' }}
          titleText={localizeString('deleteAddress.errorTitle')}
          descriptionText={localizeString(deletion.errorKey)}
        >
          <Button
            name={events.close_delete_address_modal_error}
            text={localizeString('deleteAddress.closeModal')}
            onPress={() => goBack()}
            testID={testIds.errorButtonClose}
          />
        </LoadingModal>
      );
  }
}
