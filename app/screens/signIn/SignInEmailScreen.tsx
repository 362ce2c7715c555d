import { zodResolver } from '@hookform/resolvers/zod';
import { Controller, useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { z } from 'zod';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useRecaptcha } from '#/providers/RecaptchaProvider';
import { useLogin } from '#/screens/signIn/login/useLogin';
import { SignInFrame } from '#/screens/signIn/SignInFrame';
import { SimpleError } from '#/screens/signIn/SimpleError';
import { useOpenRegistration } from '#/screens/signIn/useOpenRegistration';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { focusNextField } from '#/ui-kit/forms/focusNextField';
import { FormButton } from '#/ui-kit/forms/FormButton';
import type { FormFieldState, SubmissionState } from '#/ui-kit/forms/FormHelpers';
import { FormInput } from '#/ui-kit/forms/FormInput';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  emailInput: 'SignInEmail:EmailInput',
  emailField: 'SignInEmail:EmailField',
  passwordInput: 'SignInEmail:PasswordInput',
  passwordField: 'SignInEmail:PasswordField',
  loginButton: 'SignInEmail:LoginButton',
  signUpButton: 'Button:SignUpButton',
  forgotPassword: 'Button:ForgotPassword',
} as const;

export const FIELDS = { email: 'email', password: 'password' } as const;

/** The password is sent as it was typed, the address without blanks around it. */
function generateSignInSchema() {
  const required = localizeString('forms.defaultRequiredTextError');
  return z.object({
    email: z
      .string(required)
      .trim()
      .min(1, { error: required, abort: true })
      .check(z.email(localizeString('forms.defaultInvalidEmailError'))),
    password: z.string(required).min(1, required),
  });
}

type Judgement = { fieldState: FormFieldState; formState: SubmissionState };

/** After a refusal by the service, no field looks valid; errors of the form still show. */
const withoutPraise = ({ fieldState: { error } }: Judgement): Judgement => ({
  fieldState: { error, isTouched: false },
  formState: { isSubmitting: false, isSubmitSuccessful: false },
});

/** Signs a member in with address and password. */
export function SignInEmailScreen({ route }: ScreenProps<typeof ScreenNames.signInEmail>) {
  const { trackEvent } = useEventTracker();
  const { login } = useRecaptcha();
  const openRegistration = useOpenRegistration();
  const {
    email,
    setEmail,
    setPassword,
    loggingIn,
    loginError,
    takeTurn,
    onFormLogin,
    forgetPassword,
  } = useLogin();
  const { control, formState, handleSubmit, setFocus } = useForm({
    resolver: zodResolver(generateSignInSchema()),
    mode: 'all',
    defaultValues: { email: '', password: '' },
  });

  async function logIn() {
    if (takeTurn()) await onFormLogin(await login());
  }
  const submit = () => void handleSubmit(logIn)();

  function askForNewPassword() {
    trackEvent(events.forgot_password, { logged_in: false });
    forgetPassword({ email });
  }

  function signUp() {
    trackEvent(events.registration_start);
    openRegistration({ signUpType: 'email' }, route.params);
  }

  return (
    <SignInFrame
      title={localizeString('signInEmail.title')}
      instructions={localizeString('signInEmail.instructions')}
      question={localizeString('signInEmail.notAMember')}
      linkText={localizeString('signInEmail.signUp')}
      onLinkPress={signUp}
      linkTestID={testIds.signUpButton}
    >
      <Controller
        control={control}
        name={FIELDS.email}
        render={({ field, ...state }) => (
          <FormInput
            {...(loginError ? withoutPraise(state) : state)}
            field={{
              ...field,
              onChange(text) {
                field.onChange(text);
                setEmail(text);
              },
            }}
            fieldText={localizeString('signInEmail.fieldNameEmail')}
            isRequired
            textInputProps={{
              placeholder: localizeString('signInEmail.fieldNameEmail'),
              keyboardType: 'email-address',
              autoCapitalize: 'none',
              autoComplete: 'email',
              textContentType: 'username',
              ...focusNextField('password', setFocus),
              testID: testIds.emailInput,
            }}
            testID={testIds.emailField}
          />
        )}
      />
      <Controller
        control={control}
        name={FIELDS.password}
        render={({ field, ...state }) => (
          <FormInput
            {...(loginError ? withoutPraise(state) : state)}
            field={{
              ...field,
              onChange(text) {
                field.onChange(text);
                setPassword(text);
              },
            }}
            fieldText={localizeString('signInEmail.fieldNamePassword')}
            isRequired
            textInputProps={{
              placeholder: localizeString('signInEmail.fieldNamePassword'),
              secureTextEntry: true,
              autoComplete: 'current-password',
              textContentType: 'password',
              returnKeyType: 'go',
              onSubmitEditing: submit,
              testID: testIds.passwordInput,
            }}
            testID={testIds.passwordField}
          />
        )}
      />
      {loginError ? <SimpleError message={loginError} /> : null}
      <View style={styles.forgotten}>
        <BaseLink
          type="medium"
          linkText={localizeString('signInEmail.forgotPassword')}
          onPress={askForNewPassword}
          testID={testIds.forgotPassword}
        />
      </View>
      <FormButton
        text={localizeString('signInEmail.submitButtonText')}
        isLoading={loggingIn}
        isValid={!loggingIn && formState.isValid}
        onPress={submit}
        testID={testIds.loginButton}
      />
    </SignInFrame>
  );
}

const styles = StyleSheet.create({
  forgotten: { alignItems: 'flex-start', marginBottom: spacing.large },
});
