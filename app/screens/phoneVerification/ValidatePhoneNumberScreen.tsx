import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { z } from 'zod';

import { events } from '#/core/analytics/events';
import { useConfig } from '#/core/config/ConfigProvider';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useOtpSkipCounterStore } from '#/core/member/phone/otpSkipCounterStore';
import {
  countryCodes,
  isValidMobilePhoneNumber,
  parseMobilePhoneNumber,
  separateCountryCodeAndNumber,
  withoutDialingCode,
} from '#/core/member/phone/phoneNumberUtils';
import type { GenerateOtpResult } from '#/core/member/phone/usePhoneVerificationService';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { usePhoneVerification } from '#/providers/PhoneVerificationProvider';
import { useRecaptcha } from '#/providers/RecaptchaProvider';
import { ScreenWrapper } from '#/screens/phoneVerification/ScreenWrapper';
import { useForceSkipModal } from '#/screens/phoneVerification/useForceSkipModal';
import { useSecondsUntil } from '#/screens/phoneVerification/useSecondsUntil';
import { useStepTracking } from '#/screens/phoneVerification/useStepTracking';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledInput, ControlledPicker } from '#/ui-kit/forms/ControlledFields';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { spacing } from '#/ui-kit/theme/theme';

export const FIELDS = { phoneNumber: 'phoneNumber', country: 'country' } as const;

export const testIds = {
  submit: 'Button:SubmitPhoneNumber',
  field: 'Field:phoneNumber',
  input: 'Input:phoneNumber',
  country: 'Pressable:country',
} as const;

function generateSchema(allowedCountryCodes: readonly string[]) {
  const required = localizeString('forms.defaultRequiredTextError');
  const isAllowed = ({ value }: { value: string }) => allowedCountryCodes.includes(value);
  return z
    .object({
      country: z
        .object({ label: z.string(), value: z.string() })
        .refine(isAllowed, localizeString('forms.unsupportedCountryCodeSelected')),
      phoneNumber: z.string(required).trim().min(1, required),
    })
    .overwrite(({ country, phoneNumber }) => ({
      country,
      phoneNumber: withoutDialingCode(country.value, phoneNumber),
    }))
    .refine(({ country, phoneNumber }) => isValidMobilePhoneNumber(country.value, phoneNumber), {
      path: [FIELDS.phoneNumber],
      error: localizeString('forms.defaultInvalidPhoneNumberError'),
      // Checks the number even if the country isn't allowed, so that both errors show.
      when: ({ issues }) => !issues.some(({ path }) => path?.[0] === FIELDS.phoneNumber),
    });
}

type PhoneForm = z.output<ReturnType<typeof generateSchema>>;

/** Asks for the mobile number that a code is sent to. */
export function ValidatePhoneNumberScreen({
  route: { params },
}: ScreenProps<typeof ScreenNames.validatePhoneNumber>) {
  const navigation = useNavigation();
  const { otpSkipsAllowed } = useConfig();
  const { numberOfSkips } = useOtpSkipCounterStore();
  const { generateOTP } = usePhoneVerification();
  const { generateOtp: getToken } = useRecaptcha();
  const { trackStep, trackRefusal } = useStepTracking(params);
  /** When another code may be sent, for each number that has asked too often. */
  const [busyUntil, setBusyUntil] = useState<Partial<Record<string, number>>>({});

  const isSkipAllowed = params.otpTriggerSource === 'checkout' && numberOfSkips < otpSkipsAllowed;
  useForceSkipModal(isSkipAllowed, params);

  const allowed = params.allowedCountryCodes ?? countryCodes.map(({ value }) => value);
  const given = separateCountryCodeAndNumber(params.phoneNumber);
  const { control, formState, handleSubmit, setError, setValue, trigger } = useForm({
    resolver: zodResolver(generateSchema(allowed)),
    mode: 'all',
    defaultValues: {
      country: countryCodes.find(({ value }) => value === given.dialingCode) ?? countryCodes[0],
      phoneNumber: given.phoneNumber,
    },
  });

  const { country, phoneNumber = '' } = useWatch({ control });
  const dialingCode = country?.value ?? '';
  const typedNumber = parseMobilePhoneNumber(
    dialingCode,
    withoutDialingCode(dialingCode, phoneNumber),
  );
  const countdown = useSecondsUntil(busyUntil[typedNumber]);

  const isOpen = useIsOpen();
  const oneAtATime = useOneAtATime();
  function send() {
    if (countdown === 0) void oneAtATime(handleSubmit(submit));
  }

  function refuse(number: string, { wait, translationKey }: GenerateOtpResult) {
    if (wait) {
      const end = Date.now() + wait * 1000;
      setBusyUntil((others) => ({ ...others, [number]: end }));
    } else {
      setValue(FIELDS.phoneNumber, '', { shouldValidate: true });
    }
    const description = wait
      ? 'phoneVerification.tooSoonDescription'
      : 'phoneVerification.errorGenerateOTPDescription';
    trackRefusal(description, { wait });
    navigation.navigate(ScreenNames.phoneVerificationModal, {
      title: localizeString(errorKeyOf(translationKey, 'phoneVerification.errorGenerateOTPTitle')),
      description: localizeString(description, { wait }),
      buttonText: localizeString('phoneVerification.errorGenerateOTPButton'),
      onButtonPress() {
        trackStep(events.try_different_number);
        navigation.goBack();
      },
    });
  }

  async function submit({ country, phoneNumber }: PhoneForm) {
    trackStep(events.submitPhoneNumberVerification);
    const number = parseMobilePhoneNumber(country.value, phoneNumber);
    const sessionId = deviceInfo.uniqueId();
    try {
      const answer = await generateOTP(number, sessionId, await getToken());
      if (!isOpen()) return;
      if (!answer.success) return refuse(number, answer);
      navigation.navigate(ScreenNames.verificationCode, { ...params, sessionId });
    } catch (error) {
      const message = localizeString(errorKeyOf(error, 'otp.errorSendOTP'));
      setError(FIELDS.phoneNumber, { message });
    }
  }

  return (
    <ScreenWrapper>
      <View>
        <Text style={styles.description}>
          {localizeString('phoneVerification.phoneNumberScreenDescription').trim()}
        </Text>
        <ControlledPicker
          control={control}
          name={FIELDS.country}
          fieldText={localizeString('phoneVerification.fieldNameCountry')}
          isRequired
          data={countryCodes}
          closedDisplay="value"
          showValues
          onPickerClose={() => void trigger()}
          pressableTestID={testIds.country}
        />
        <ControlledInput
          control={control}
          name={FIELDS.phoneNumber}
          fieldText={localizeString('phoneVerification.fieldNamePhoneNumber')}
          isRequired
          textInputProps={{
            placeholder: localizeString('phoneVerification.fieldNamePhoneNumber'),
            keyboardType: 'phone-pad',
            autoComplete: 'tel-national',
            textContentType: 'telephoneNumber',
            returnKeyType: 'go',
            onSubmitEditing: send,
            testID: testIds.input,
          }}
          testID={testIds.field}
        />
      </View>
      <View style={styles.bottom}>
        {isSkipAllowed ? (
          <BaseLink
            type="medium"
            linkText={localizeString('phoneVerification.skipLink')}
            onPress={() => navigation.navigate(ScreenNames.otpSkipModal, params)}
          />
        ) : null}
        {countdown > 0 ? (
          <Text type="medium" textAlign="center">
            {localizeString('phoneVerification.tryAgainIn', { countdown })}
          </Text>
        ) : null}
        <FormButton
          text={localizeString('phoneVerification.phoneNumberScreenSubmitButtonText')}
          isLoading={formState.isSubmitting}
          isValid={formState.isValid && countdown === 0}
          onPress={send}
          testID={testIds.submit}
        />
      </View>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: spacing.medium },
  bottom: { gap: spacing.medium },
});
