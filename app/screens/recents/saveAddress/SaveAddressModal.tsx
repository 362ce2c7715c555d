import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import { useCreateAddress } from '#/ordering/CreateAddressProvider';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { SaveAddressSection } from '#/screens/recents/saveAddress/SaveAddressSection';
import { Button } from '#/ui-kit/components/buttons/Button';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';

type Props = { isVisible: boolean; address: CustomerAddress; onClose: () => void };

type State = 'FORM' | 'SAVING' | 'SAVED' | 'ERROR';

export const testIds = {
  form: 'SaveAddressModal:Form',
  successCTA: 'SaveAddressModal:SuccessCTA',
  errorCTA: 'SaveAddressModal:ErrorCTA',
} as const;

/** Offers to keep the address of a delivery in the address book. */
export function SaveAddressModal({ isVisible, address, onClose }: Props) {
  const { trackEvent } = useEventTracker();
  const { addPostcoderAddress, saveAddress, setAddressName, setMetadata } = useCreateAddress();
  const [state, setState] = useState<State>('FORM');
  const oneAtATime = useOneAtATime();

  async function prepareAddress(name: string) {
    if (!(await addPostcoderAddress(address))) throw new Error('The address could not be located');
    setMetadata({ isBilling: false, isDelivery: true });
    setAddressName(name);
  }

  async function save(name: string) {
    try {
      await prepareAddress(name);
    } catch (error) {
      logError(error);
      return;
    }
    setState('SAVING');
    trackEvent(events.saveAddress);
    const saved = await saveAddress().catch(logError);
    setState(saved ? 'SAVED' : 'ERROR');
  }

  function close(event?: string) {
    if (event) trackEvent(event);
    onClose();
  }

  switch (state) {
    case 'FORM':
      return (
        <LoadingModal
          isVisible={isVisible}
          avoidKeyboard
          showClose
          spinner={false}
          accessibilityLabel={localizeString('saveAddress.saveModalTitle')}
          onClose={() => close(events.closeSaveAddressModal)}
          testID={testIds.form}
        >
          <SaveAddressSection
            addressLine={address.summaryline ?? ''}
            onSavePress={(name) => void oneAtATime(() => save(name))}
          />
        </LoadingModal>
      );
    case 'SAVING':
      return (
        <LoadingModal
          isVisible={isVisible}
          onLinkOpen={onClose}
          titleText={localizeString('saveAddress.savingTitle')}
        />
      );
    case 'SAVED':
      return (
        <LoadingModal
          isVisible={isVisible}
          onLinkOpen={onClose}
          titleText={localizeString('saveAddress.successTitle')}
          icon={{ name: 'checkedRadioButtonOutlined', color: 'green' }}
        >
          <Button
            text={localizeString('saveAddress.saveModalSuccessCTA')}
            onPress={() => close()}
            testID={testIds.successCTA}
          />
        </LoadingModal>
      );
    case 'ERROR':
      return (
        <LoadingModal
          isVisible={isVisible}
          onLinkOpen={onClose}
          titleText={localizeString('saveAddress.saveModalErrorTitle')}
          descriptionText={localizeString('saveAddress.saveModalErrorDescription')}
          icon={{ name: 'newErrorOutline', color: 'error' }}
        >
          <Button
            text={localizeString('saveAddress.saveModalErrorCTA')}
            onPress={() => close(events.saveAddressModalError)}
            testID={testIds.errorCTA}
          />
        </LoadingModal>
      );
  }
}
