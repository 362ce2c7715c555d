import { zodResolver } from '@hookform/resolvers/zod';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useUnsavedChangesModal } from '#/notices/useUnsavedChangesModal';
import { FormError } from '#/screens/signIn/registration/FormError';
import { generateRegistrationSchema } from '#/screens/signIn/registration/registrationSchema';
import { TermsLabel, useTermsActions } from '#/screens/signIn/registration/TermsLabel';
import { useRegistration } from '#/screens/signIn/registration/useRegistration';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Verified } from '#/ui-kit/components/drawings/Verified';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledCheckBox, ControlledInput } from '#/ui-kit/forms/ControlledFields';
import { focusNextField } from '#/ui-kit/forms/focusNextField';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormCheckBox } from '#/ui-kit/forms/FormCheckBox';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import { FormInput } from '#/ui-kit/forms/FormInput';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  firstName: 'TextInput:FirstName',
  lastName: 'TextInput:LastName',
  email: 'TextInput:Email',
  password: 'TextInput:Password',
  optInEmail: 'CheckBox:OptInEmail',
  optInPush: 'CheckBox:OptInPush',
  acceptTerms: 'CheckBox:AcceptTerms',
  signUp: 'Button:SignUp',
  login: 'Pressable:Login',
} as const;

/** Asks for the details that are still missing, and registers the new member. */
export function SignUpFormScreen({ route }: ScreenProps<typeof ScreenNames.signUpEmail>) {
  const { registrationDetails: given, phoneNumber } = route.params;
  const isSso = given.signUpType !== 'email';
  const navigation = useNavigation();
  const { user } = useUser();
  const { enablePhoneVerification, formSettings } = useConfig();
  const termsActions = useTermsActions();
  const { submit, error } = useRegistration(route.params);
  const oneAtATime = useOneAtATime();
  const page = useRef<ScrollView>(null);
  // The message of a failure pushes the button down, on most phones out of sight.
  useEffect(() => {
    if (error) page.current?.scrollToEnd();
  }, [error]);
  const schema = generateRegistrationSchema(isSso, formSettings.nameRegExp);
  const { control, formState, getValues, handleSubmit, setFocus, trigger } = useForm({
    resolver: zodResolver(schema),
    mode: 'all',
    defaultValues: {
      firstName: given.firstName,
      lastName: given.lastName,
      email: given.email,
      phoneNumber,
      password: '',
      notificationEmail: false,
      notificationPush: false,
      acceptTerms: false,
    },
  });

  // The registration itself leads away from here, by a link only after it has ended.
  const isUnsaved = formState.isDirty && !formState.isSubmitting && user === null;
  useUnsavedChangesModal(isUnsaved, {
    header: localizeString('signUpEmail.leaveTitle'),
    message: localizeString('signUpEmail.leaveDescription'),
    buttonText: localizeString('signUpEmail.stay'),
    closeButtonText: localizeString('signUpEmail.leave'),
  });

  /** Whether a value from the last screen is valid; if not, its field can be edited. */
  const isSound = (name: 'firstName' | 'lastName' | 'email') =>
    schema.shape[name].safeParse(given[name]).success;

  const textFields = [
    {
      name: 'firstName',
      label: 'signUpEmail.firstNameLabel',
      inputProps: { autoComplete: 'given-name', autoCapitalize: 'words' },
      testID: testIds.firstName,
    },
    {
      name: 'lastName',
      label: 'signUpEmail.lastNameLabel',
      inputProps: { autoComplete: 'family-name', autoCapitalize: 'words' },
      testID: testIds.lastName,
    },
    {
      name: 'email',
      label: 'signUpEmail.emailLabel',
      inputProps: {
        autoComplete: 'email',
        keyboardType: 'email-address',
        autoCapitalize: 'none',
      },
      testID: testIds.email,
    },
  ] as const;

  /** The next field that can be edited. */
  const fieldAfter = (index: number) =>
    textFields.slice(index + 1).find(({ name }) => !isSound(name))?.name ??
    (isSso ? undefined : 'password');

  return (
    <FormWrapper scrollViewRef={page}>
      <Text type="title" accessibilityRole="header">
        {localizeString('signUpEmail.title')}
      </Text>
      <Text type="small" fontWeight="bold" style={styles.note}>
        * {localizeString('signUpEmail.mandatoryField')}
      </Text>
      {textFields.map(({ name, label, inputProps, testID }, index) => (
        <Controller
          key={name}
          control={control}
          name={name}
          render={({ field, ...state }) => (
            <FormInput
              {...state}
              field={{
                ...field,
                onChange(text) {
                  field.onChange(text);
                  // The password must not hold the name.
                  if (name !== 'email' && text && getValues('password')) void trigger('password');
                },
              }}
              fieldText={localizeString(label)}
              isRequired
              textInputProps={{
                ...inputProps,
                editable: !isSound(name),
                ...focusNextField(fieldAfter(index), setFocus),
                testID,
              }}
            />
          )}
        />
      ))}
      {isSso ? null : (
        <ControlledInput
          control={control}
          name="password"
          fieldText={localizeString('signUpEmail.passwordLabel')}
          isRequired
          description={localizeString('signUpEmail.passwordDescription')}
          textInputProps={{
            secureTextEntry: true,
            autoComplete: 'new-password',
            textContentType: 'newPassword',
            testID: testIds.password,
          }}
        />
      )}
      {enablePhoneVerification ? (
        <View style={styles.phone}>
          <Divider />
          <Text type="small">{localizeString('signUpEmail.phoneNumberLabel')}*</Text>
          <View style={styles.number}>
            <Text>{phoneNumber}</Text>
            <Verified />
          </View>
          <Text type="small">{localizeString('signUpEmail.phoneVerificationInfo')}</Text>
        </View>
      ) : null}

      <Text type="title" accessibilityRole="header">
        {localizeString('accountScreen.notifications')}
      </Text>
      <Text type="medium" style={styles.note}>
        {localizeString('register.optInIntro')}
      </Text>
      <ControlledCheckBox control={control} name="notificationEmail" testID={testIds.optInEmail}>
        <Text>{localizeString('signUpEmail.optInEmailLabel')}</Text>
      </ControlledCheckBox>
      <ControlledCheckBox control={control} name="notificationPush" testID={testIds.optInPush}>
        <Text>{localizeString('signUpEmail.optInPushLabel')}</Text>
      </ControlledCheckBox>
      <Controller
        control={control}
        name="acceptTerms"
        render={({ field, fieldState }) => (
          <>
            <FormCheckBox
              field={field}
              checkPosition="left"
              handleError={false}
              {...termsActions}
              testID={testIds.acceptTerms}
            >
              <TermsLabel />
            </FormCheckBox>
            <View style={styles.termsError}>
              <FormFieldError errorText={fieldState.error?.message} renderEmptyErrorText />
            </View>
          </>
        )}
      />
      <FormError errorText={error && localizeString(error)} />
      <FormButton
        text={localizeString(error ? 'signUpEmail.retrySignup' : 'signUpEmail.signUp')}
        isLoading={formState.isSubmitting}
        isValid={formState.isValid}
        onPress={() => void oneAtATime(handleSubmit(submit))}
        testID={testIds.signUp}
      />
      {!enablePhoneVerification && !isSso ? (
        <View style={styles.login}>
          <Text type="medium">{localizeString('signUpEmail.alreadyAMember')}</Text>
          <BaseLink
            type="medium"
            linkText={localizeString('signUpEmail.login')}
            onPress={() =>
              navigation.dispatch(StackActions.replace(ScreenNames.signInEmail, route.params))
            }
            testID={testIds.login}
          />
        </View>
      ) : null}
    </FormWrapper>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: spacing.xSmall, marginBottom: spacing.medium },
  phone: { gap: spacing.xSmall, marginBottom: spacing.large },
  number: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xSmall },
  termsError: { marginBottom: spacing.xSmall },
  login: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 4,
    marginTop: spacing.large,
  },
});
