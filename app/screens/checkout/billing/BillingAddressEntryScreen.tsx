import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import type { z } from 'zod';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { addressAutoComplete } from '#/core/platform/screen/addressAutoComplete';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import type { BillingAddress } from '#/payments/paymentTypes';
import { getCountryOfApp } from '#/screens/checkout/billing/billingAddresses';
import { useReturnChoice } from '#/screens/checkout/useReturnChoice';
import { ControlledInput, ControlledPicker } from '#/ui-kit/forms/ControlledFields';
import { focusNextField } from '#/ui-kit/forms/focusNextField';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { CountryOptions, generateBillingDetailsSchema } from '#/ui-kit/forms/schemas';

export const testIds = {
  addressLine1: 'AddressLine1:BillingAddress',
  addressLine2: 'AddressLine2:BillingAddress',
  town: 'Town:BillingAddress',
  postcode: 'Postcode:BillingAddress',
  country: 'Country:BillingAddress',
  submitButton: 'SubmitButton:BillingAddress',
} as const;

const textFields = [
  {
    name: 'addressLine1',
    label: 'checkout.billingDetailsAddressLine1',
    isRequired: true,
    input: {
      maxLength: 50,
      textContentType: 'streetAddressLine1',
      autoComplete: addressAutoComplete.line1,
    },
  },
  {
    name: 'addressLine2',
    label: 'checkout.billingDetailsAddressLine2',
    isRequired: false,
    input: {
      maxLength: 50,
      textContentType: 'streetAddressLine2',
      autoComplete: addressAutoComplete.line2,
    },
  },
  {
    name: 'town',
    label: 'checkout.billingDetailsTown',
    isRequired: true,
    input: {
      maxLength: 40,
      textContentType: 'addressCity',
      autoComplete: addressAutoComplete.town,
    },
  },
  {
    name: 'postcode',
    label: 'checkout.billingDetailsPostcode',
    isRequired: true,
    input: { maxLength: 16, textContentType: 'postalCode', autoComplete: 'postal-code' },
  },
] as const;

type Fields = z.input<ReturnType<typeof generateBillingDetailsSchema>>;

/** The form for a new card's billing address. */
export function BillingAddressEntryScreen({ route }: ScreenProps<ScreenNames.billingAddressEntry>) {
  const { onComplete, defaultValues } = route.params;
  const { trackButtonClick, trackEvent } = useEventTracker();
  const returnChoice = useReturnChoice(onComplete);
  const { control, handleSubmit, formState, setFocus } = useForm<Fields, unknown, BillingAddress>({
    resolver: zodResolver(generateBillingDetailsSchema()),
    mode: 'all',
    defaultValues: { country: getCountryOfApp(), ...defaultValues },
  });

  const submit = handleSubmit((address) =>
    returnChoice(address, () => {
      trackButtonClick(actions.checkout.addBillingAddress);
      trackEvent(events.selectBillingAddress, { address_type: 'new' });
    }),
  );

  return (
    <FormWrapper>
      {textFields.map(({ name, label, isRequired, input }, index) => (
        <ControlledInput
          key={name}
          control={control}
          name={name}
          fieldText={localizeString(label)}
          isRequired={isRequired}
          textInputProps={{
            ...input,
            ...focusNextField(textFields[index + 1]?.name, setFocus),
            testID: testIds[name],
          }}
        />
      ))}
      <ControlledPicker
        control={control}
        name="country"
        fieldText={localizeString('checkout.billingDetailsCountry')}
        isRequired
        data={CountryOptions}
        pressableTestID={testIds.country}
      />
      <FormButton
        text={localizeString('checkout.billingAddressContinueButtonText')}
        isValid={formState.isValid}
        onPress={() => void submit()}
        testID={testIds.submitButton}
      />
    </FormWrapper>
  );
}
