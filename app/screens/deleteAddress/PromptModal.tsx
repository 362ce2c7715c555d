import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { localizeString } from '#/core/texts/localizeString';
import { Spacer } from '#/ui-kit/components/layout/Spacer';
import { LoadingModal } from '#/ui-kit/components/LoadingModal';
import { Button } from '#/ui-kit/tracked/Button';

type Props = { onConfirmPress: () => void };

export const testIds = {
  promptConfirmButton: 'Button:PromptConfirm',
  promptCancelButton: 'Button:PromptCancel',
} as const;

/** Makes sure that the address is to go. */
export function PromptModal({ onConfirmPress }: Props) {
  const { goBack } = useNavigation();
  return (
    <LoadingModal
      isVisible
      icon={{ name: 'newErrorOutline', color: 'error' }}
      titleText={localizeString('deleteAddress.promptTitle')}
      descriptionText={localizeString('deleteAddress.promptDescription')}
    >
      <Button
        name={events.confirm_address_delete}
        text={localizeString('deleteAddress.promptConfirmText')}
        onPress={onConfirmPress}
        testID={testIds.promptConfirmButton}
      />
      <Spacer mt={2} />
      <Button
        type="secondary"
        name={events.cancel_address_delete}
        text={localizeString('deleteAddress.promptCancelText')}
        onPress={() => goBack()}
        testID={testIds.promptCancelButton}
      />
    </LoadingModal>
  );
}
