import { CommonActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useCreateAddress } from '#/ordering/CreateAddressProvider';
import { useRecentAddress } from '#/restaurants/addresses/recentAddressStore';
import type { InformationBoxProps } from '#/ui-kit/components/cards/InformationBox';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

type SavingState = 'Creating' | 'Created' | 'Error';

export const testIds = {
  errorClose: 'Button:ErrorClose',
  successButtonCTA: 'Button:SuccessButtonCTA',
  successButtonClose: 'Button:SuccessButtonClose',
} as const;

const icons: Partial<Record<SavingState, InformationBoxProps['icon']>> = {
  Created: { name: 'checkedRadioButtonOutlined', color: 'green' },
  Error: { name: 'newErrorOutline', color: 'error' },
};

const titles: Record<SavingState, string> = {
  Creating: 'saveAddress.savingTitle',
  Created: 'saveAddress.successTitle',
  Error: 'saveAddress.errorTitle',
};

const descriptions: Record<SavingState, string> = {
  Creating: 'saveAddress.savingDescription',
  Created: 'saveAddress.successDescription',
  Error: 'saveAddress.errorDefaultDescription',
};

/** Saves the new address as soon as it is shown, and tells what came of it. */
export function SavingAddressModal({ route }: ScreenProps<ScreenNames.saveAddressModal>) {
  const {
    route_CTA = ScreenNames.deliveryAddress,
    button_CTA_CMS_key,
    route_close = ScreenNames.addressBook,
    button_close_CMS_key,
  } = route.params ?? {};
  const { dispatch, navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { address, saveAddress } = useCreateAddress();
  const { existsBySummaryLine } = useRecentAddress();
  const [state, setState] = useState<SavingState>('Creating');
  const [errorKey, setErrorKey] = useState<string>();
  const [addressId, setAddressId] = useState<string>();
  const hasBegun = useRef(false);

  const save = useEffectEvent(async () => {
    try {
      const saved = await saveAddress();
      setAddressId(saved?.addressId);
      setState(saved ? 'Created' : 'Error');
      if (saved && address?.summaryLine && existsBySummaryLine(address.summaryLine)) {
        trackEvent(events.recentAddressConvertedToSavedAddress);
      }
    } catch (failure) {
      setErrorKey(errorKeyOf(failure, descriptions.Error));
      setState('Error');
    }
  });
  useEffect(() => {
    // React runs effects twice in development, which would save the address twice.
    if (hasBegun.current) return;
    hasBegun.current = true;
    void save();
  }, []);

  const close = () => dispatch(CommonActions.navigate(route_close));

  // The browser's back button would lead to the pin, where the address could be saved once more.
  usePreventRemove(state !== 'Error', ({ data: { action } }) => {
    if (action.type !== 'GO_BACK') dispatch(action);
    else if (state === 'Created') close();
  });

  function startOrder() {
    // Opens the address book first, so that going back from the search leads there.
    navigate(ScreenNames.addressBook);
    dispatch(CommonActions.navigate(route_CTA, { addressId }));
    trackEvent(events.start_delivery_order);
  }

  return (
    // One modal for all states, so that it changes in place.
    <LoadingModal
      isVisible
      onBackButtonPress={state === 'Creating' ? undefined : close}
      icon={icons[state]}
      titleText={localizeString(titles[state])}
      descriptionText={localizeString(errorKey ?? descriptions[state])}
    >
      {state === 'Created' ? (
        <>
          {button_CTA_CMS_key ? (
            <TrackedButton
              name={events.finish_adding_address_CTA}
              text={localizeString(button_CTA_CMS_key)}
              onPress={startOrder}
              testID={testIds.successButtonCTA}
            />
          ) : null}
          <TrackedButton
            type="secondary"
            name={events.finish_adding_address}
            text={localizeString(button_close_CMS_key ?? 'saveAddress.successDefaultGoBackText')}
            onPress={close}
            testID={testIds.successButtonClose}
          />
        </>
      ) : null}
      {state === 'Error' ? (
        <TrackedButton
          name={events.finish_adding_address_Error}
          text={localizeString(button_close_CMS_key ?? 'saveAddress.errorDefaultButtonText')}
          onPress={close}
          testID={testIds.errorClose}
        />
      ) : null}
    </LoadingModal>
  );
}
