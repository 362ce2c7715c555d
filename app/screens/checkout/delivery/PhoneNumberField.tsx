import type { UseControllerReturn } from 'react-hook-form';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useVerifyNumber } from '#/screens/checkout/delivery/useVerifyNumber';
import { VerifiedPhoneNumberField } from '#/screens/checkout/delivery/VerifiedPhoneNumberField';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormInput } from '#/ui-kit/forms/FormInput';
import type { DeliveryCheckoutFormValues } from '#/ui-kit/forms/schemas';

type Props = UseControllerReturn<DeliveryCheckoutFormValues, 'contactNumber'> & {
  isNumberVerified: boolean;
  /** Why a valid number can't be used. */
  extraErrorText?: string;
};

export const testIds = {
  contact: 'CheckoutVEXADelivery:Contact',
  verifyYourNumberText: 'Text:VerifyYourNumber',
  verifyPhoneNumberButton: 'Button:VerifyYourNumber',
} as const;

/** The number that the rider calls, with the way to verify it where that is asked for. */
export function PhoneNumberField({
  field,
  fieldState,
  formState,
  isNumberVerified,
  extraErrorText,
}: Props) {
  const { enablePhoneVerificationForCheckout } = useConfig();
  const { trackEvent } = useEventTracker();
  const verifyNumber = useVerifyNumber();
  const label = localizeString('checkoutVexaDelivery.contactNumber');
  const note = localizeString('checkoutVexaDelivery.changeYourDetails');

  if (enablePhoneVerificationForCheckout && isNumberVerified) {
    return (
      <VerifiedPhoneNumberField
        phoneNumber={field.value}
        fieldLabelText={label}
        bottomMessage={note}
      />
    );
  }

  const isComplete = Boolean(field.value) && !fieldState.invalid;
  const isUnverified = enablePhoneVerificationForCheckout && isComplete;
  const input = (
    <FormInput
      {...{ field, fieldState, formState }}
      fieldText={label}
      isRequired
      errorOverride={extraErrorText}
      infoText={isUnverified ? localizeString('forms.phoneNumberNotVerifiedWarning') : undefined}
      textInputProps={{
        maxLength: 21,
        keyboardType: 'phone-pad',
        textContentType: 'telephoneNumber',
        autoComplete: 'tel',
        onEndEditing: () =>
          trackEvent(events.checkoutFormFill, { actionName: actions.checkout.contact }),
        testID: testIds.contact,
      }}
    />
  );
  if (!enablePhoneVerificationForCheckout) return input;

  return (
    <>
      <Text type="small">{note}</Text>
      {input}
      <FormButton
        text={localizeString('forms.verifyPhoneNumberButton')}
        buttonSize="medium"
        isValid={isComplete}
        isDisabled={!isComplete}
        onPress={() => verifyNumber(field.value)}
        testID={testIds.verifyPhoneNumberButton}
      />
      <Text type="small" testID={testIds.verifyYourNumberText}>
        {localizeString('checkoutVexaDelivery.verifyYourNumber')}
      </Text>
    </>
  );
}
