import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { z } from 'zod';

import { events } from '#/core/analytics/events';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useMember } from '#/core/member/MemberProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { ScreenWrapper } from '#/screens/phoneVerification/ScreenWrapper';
import { useStepTracking } from '#/screens/phoneVerification/useStepTracking';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledInput } from '#/ui-kit/forms/ControlledFields';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { spacing } from '#/ui-kit/theme/theme';

export const FIELDS = { emailAddress: 'emailAddress' } as const;

export const testIds = {
  submit: 'Button:SubmitEmailAddress',
  field: 'Field:emailAddress',
  input: 'Input:emailAddress',
} as const;

function generateSchema() {
  const required = localizeString('forms.defaultRequiredTextError');
  return z.object({
    emailAddress: z
      .string(required)
      .trim()
      .toLowerCase()
      .min(1, { error: required, abort: true })
      .pipe(z.email(localizeString('forms.defaultInvalidEmailError'))),
  });
}

/** Asks for a new member's e-mail address, which must not belong to another account. */
export function ValidateEmailAddressScreen({
  route: { params },
}: ScreenProps<typeof ScreenNames.validateEmailAddress>) {
  const navigation = useNavigation();
  const { checkEmailExists } = useMember();
  const { trackStep, trackRefusal } = useStepTracking(params);
  const { control, formState, handleSubmit, setValue } = useForm({
    resolver: zodResolver(generateSchema()),
    mode: 'all',
    defaultValues: { emailAddress: '' },
  });

  const isOpen = useIsOpen();
  const oneAtATime = useOneAtATime();
  const send = () => void oneAtATime(handleSubmit(submit));

  function refuse() {
    const description = 'phoneVerification.errorEmailExistsModalDescription';
    setValue(FIELDS.emailAddress, '', { shouldValidate: true });
    trackRefusal(description);
    navigation.navigate(ScreenNames.phoneVerificationModal, {
      title: localizeString('phoneVerification.errorEmailExistsModalTitle'),
      description: localizeString(description),
      buttonText: localizeString('phoneVerification.errorEmailExistsModalButton'),
      onButtonPress() {
        trackStep(events.try_different_email_address);
        navigation.goBack();
      },
    });
  }

  async function submit({ emailAddress }: { emailAddress: string }) {
    trackStep(events.verify_email_attempt);
    const isKnown = await checkEmailExists(emailAddress);
    if (!isOpen()) return;
    if (isKnown) return refuse();
    const { registrationDetails } = params;
    if (!registrationDetails?.signUpType) return;
    navigation.navigate(ScreenNames.validatePhoneNumber, {
      ...params,
      registrationDetails: { ...registrationDetails, email: emailAddress },
    });
  }

  return (
    <ScreenWrapper>
      <View>
        <Text style={styles.description}>
          {localizeString('phoneVerification.emailScreenDescription').trim()}
        </Text>
        <ControlledInput
          control={control}
          name={FIELDS.emailAddress}
          fieldText={localizeString('phoneVerification.fieldNameEmail')}
          isRequired
          textInputProps={{
            placeholder: localizeString('phoneVerification.fieldNameEmail'),
            keyboardType: 'email-address',
            autoCapitalize: 'none',
            autoComplete: 'email',
            returnKeyType: 'go',
            onSubmitEditing: send,
            testID: testIds.input,
          }}
          testID={testIds.field}
        />
      </View>
      <FormButton
        text={localizeString('phoneVerification.submitButtonText')}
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
});
