import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { z } from 'zod';

import { events } from '#/core/analytics/events';
import { useConfig } from '#/core/config/ConfigProvider';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { usePhoneVerification } from '#/providers/PhoneVerificationProvider';
import { useRecaptcha } from '#/providers/RecaptchaProvider';
import { ScreenWrapper } from '#/screens/phoneVerification/ScreenWrapper';
import { useSecondsUntil } from '#/screens/phoneVerification/useSecondsUntil';
import { useStepTracking } from '#/screens/phoneVerification/useStepTracking';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledInput } from '#/ui-kit/forms/ControlledFields';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { spacing } from '#/ui-kit/theme/theme';

export const FIELDS = { verificationCode: 'verificationCode' } as const;

export const testIds = {
  submit: 'Button:SubmitVerificationCode',
  field: 'Field:verificationCode',
  input: 'Input:verificationCode',
  resend: 'Text:ResendVerification',
} as const;

/** Tells of a failure for which the service gives no reason. */
const NO_ANSWER = '500.error';

function generateSchema() {
  return z.object({
    verificationCode: z
      .string()
      .overwrite((code) => code.replace(/\s/g, ''))
      .length(6, localizeString('forms.verificationCodeLengthError'))
      .regex(/^\d{6}$/, localizeString('forms.verificationCodeNumericError')),
  });
}

/** Takes the code that a phone was sent. */
export function VerificationCodeScreen({
  route: { params },
}: ScreenProps<typeof ScreenNames.verificationCode>) {
  const navigation = useNavigation();
  const { otpResendWaitInSeconds } = useConfig();
  const { phoneNumber, verifyOTP, regenerateOTP } = usePhoneVerification();
  const { generateOtp: getToken } = useRecaptcha();
  const { trackStep, trackRefusal } = useStepTracking(params);
  const [canResendAt, setCanResendAt] = useState(() => Date.now() + otpResendWaitInSeconds * 1000);
  const wait = useSecondsUntil(canResendAt);
  const { control, formState, handleSubmit, reset, setError } = useForm({
    resolver: zodResolver(generateSchema()),
    mode: 'all',
    defaultValues: { verificationCode: '' },
  });

  /** The codes that were tried, and whether the service may have accepted them. */
  const triedCodes = useRef(new Map<string, boolean>());

  const isOpen = useIsOpen();
  const oneAtATime = useOneAtATime();
  // A code that has arrived can be checked while another is on its way.
  const oneResendAtATime = useOneAtATime();
  const send = () => void oneAtATime(handleSubmit(submit));

  const showError = (key: string) =>
    setError(FIELDS.verificationCode, { message: localizeString(key) });

  /** Leads back to the phone number, as this code can't be used any more. */
  function askForNumberAgain(reason: 'tooManyResends' | 'invalidVerificationCodeModal') {
    const description = `phoneVerification.${reason}Description`;
    Keyboard.dismiss();
    trackRefusal(description);
    navigation.navigate(ScreenNames.phoneVerificationModal, {
      title: localizeString(`phoneVerification.${reason}Title`),
      description: localizeString(description),
      buttonText: localizeString(`phoneVerification.${reason}Button`),
      onButtonPress() {
        trackStep(events.restart_phone_verification_process);
        navigation.navigate(ScreenNames.validatePhoneNumber, params, { pop: true });
      },
    });
  }

  async function submit({ verificationCode }: { verificationCode: string }) {
    if (!phoneNumber) return;
    trackStep(events.submitVerificationCode);
    try {
      const answer = await verifyOTP(verificationCode, phoneNumber);
      if (!isOpen()) return;
      // The service forgets a code that it has accepted. Its answer may have been lost, or the
      // customer has come back.
      const wasAccepted =
        triedCodes.current.get(verificationCode) === true &&
        answer.translationKey === 'otp.errorOTPDoNotExists';
      const isAccepted = answer.success || wasAccepted;
      triedCodes.current.set(verificationCode, isAccepted);
      if (isAccepted) {
        navigation.navigate(ScreenNames.phoneVerificationSuccess, { ...params, phoneNumber });
        return;
      }
      if (answer.retryRemaining) {
        showError(errorKeyOf(answer.translationKey, 'otp.errorInvalidOTPRetry'));
      } else {
        askForNumberAgain('invalidVerificationCodeModal');
      }
    } catch (error) {
      const reason = errorKeyOf(error, NO_ANSWER);
      if (reason === NO_ANSWER && !triedCodes.current.has(verificationCode)) {
        triedCodes.current.set(verificationCode, true);
      }
      showError(reason);
    }
  }

  async function resend() {
    setCanResendAt(Date.now() + otpResendWaitInSeconds * 1000);
    trackStep(events.reSendVerificationCode);
    reset();
    try {
      const answer = await regenerateOTP(await getToken());
      if (!isOpen() || !answer || answer.success) return;
      const { wait, translationKey } = answer;
      if (translationKey === 'otp.errorOTPExceedLimit') return askForNumberAgain('tooManyResends');
      // No code was sent. The service says how long to wait.
      setCanResendAt(Date.now() + (wait ?? 0) * 1000);
      showError(errorKeyOf(translationKey, 'otp.errorSendOTP'));
    } catch (error) {
      // No code is on its way, so there is nothing to wait for.
      setCanResendAt(Date.now());
      showError(errorKeyOf(error, 'otp.errorSendOTP'));
    }
  }

  return (
    <ScreenWrapper>
      <View>
        <Text style={styles.description}>
          {localizeString('phoneVerification.verificationScreenDescription', {
            phoneNumber: phoneNumber ?? '',
          }).trim()}
        </Text>
        <ControlledInput
          control={control}
          name={FIELDS.verificationCode}
          fieldText={localizeString('phoneVerification.verificationCodeFieldName')}
          isRequired
          textInputProps={{
            placeholder: localizeString('phoneVerification.verificationCodeFieldName'),
            keyboardType: 'number-pad',
            autoComplete: 'one-time-code',
            textContentType: 'oneTimeCode',
            returnKeyType: 'go',
            onSubmitEditing: send,
            testID: testIds.input,
          }}
          testID={testIds.field}
        />
        <View style={styles.resend}>
          <Text type="medium">{localizeString('phoneVerification.resendVerificationText')}</Text>
          {wait > 0 ? (
            <Text type="medium">{`Please wait ${wait}s`}</Text>
          ) : (
            <BaseLink
              type="medium"
              linkText={localizeString('phoneVerification.resendVerificationTextLink')}
              onPress={() => void oneResendAtATime(resend)}
              testID={testIds.resend}
            />
          )}
        </View>
      </View>
      <FormButton
        text={localizeString('phoneVerification.verificationCodeScreenSubmitButtonText')}
        isLoading={formState.isSubmitting}
        isValid={formState.isValid}
        onPress={send}
        testID={testIds.submit}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: spacing.medium },
  resend: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});
