import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { useUpdateUser } from '#/core/member/useUpdateUser';
import { announce } from '#/core/platform/screen/announce';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { showWebView } from '#/navigation/actions/showWebView';
import type { RouteParams, ScreenProps } from '#/navigation/routeParams';
import { useFailureAlert } from '#/notices/useFailureAlert';
import { useUnsavedChangesModal } from '#/notices/useUnsavedChangesModal';
import {
  findChanges,
  generateAccountSchema,
  toAccountForm,
  type AccountForm,
} from '#/screens/account/accountForm';
import { PhoneNumber } from '#/screens/account/PhoneNumber';
import { Link } from '#/ui-kit/components/buttons/Link';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledCheckBox, ControlledInput } from '#/ui-kit/forms/ControlledFields';
import { focusNextField } from '#/ui-kit/forms/focusNextField';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  firstName: 'TextInput:FirstName',
  lastName: 'TextInput:LastName',
  optInEmail: 'CheckBox:OptInEmail',
  optInPush: 'CheckBox:OptInPush',
  save: 'Button:SaveButton',
  faq: 'Link:FaqLink',
  closeAccount: 'Link:CloseAccountLink',
} as const;

const names = [
  {
    name: 'firstName',
    label: 'signUpEmail.firstNameLabel',
    autoComplete: 'given-name',
    testID: testIds.firstName,
  },
  {
    name: 'lastName',
    label: 'signUpEmail.lastNameLabel',
    autoComplete: 'family-name',
    testID: testIds.lastName,
  },
] as const;

const optIns = [
  { name: 'notificationEmail', label: 'signUpEmail.optInEmailLabel', testID: testIds.optInEmail },
  { name: 'notificationPush', label: 'signUpEmail.optInPushLabel', testID: testIds.optInPush },
] as const;

const fieldNames = [...names, ...optIns].map(({ name }) => name);

/** The member's details, and what they want to hear from the chain. */
export function YourAccountScreen({ route }: ScreenProps<typeof ScreenNames.account>) {
  const { newPhoneNumber, sessionId } = route.params ?? {};
  const navigation = useNavigation<NavigationProp<RouteParams, ScreenNames.account>>();
  const { user } = useUser();
  const { isCloseAccountEnabled, enablePhoneVerification, formSettings } = useConfig();
  const { trackEvent } = useEventTracker();
  const showFailureAlert = useFailureAlert();
  const oneAtATime = useOneAtATime();
  const { updateUser, isLoading } = useUpdateUser();
  // A member without a phone number doesn't see `PhoneNumber`. Once shown, it stays.
  const [showsPhone, setShowsPhone] = useState(user?.phone !== null);
  if (!showsPhone && (newPhoneNumber || user?.phone)) setShowsPhone(true);

  const { control, formState, getValues, handleSubmit, resetField, setFocus, setValue } = useForm({
    resolver: zodResolver(generateAccountSchema(formSettings.nameRegExp)),
    mode: 'all',
    // The member's record reloads at every return to the app. What was typed must stay.
    values: toAccountForm(user),
    resetOptions: { keepDirtyValues: true },
  });
  // The record may have the number already, though not as a verified one.
  const isChanged = formState.isDirty || newPhoneNumber !== undefined;
  useUnsavedChangesModal(isChanged && !isLoading && user !== null);

  const leave = useEffectEvent(() => navigation.goBack());
  useEffect(() => {
    if (!user) leave();
  }, [user]);

  async function save(form: AccountForm) {
    // Names go out trimmed: a blank left in the field would count as unsaved for ever.
    for (const { name } of names) setValue(name, form[name], { shouldDirty: true });
    try {
      await updateUser({ ...findChanges(form, user), phone: newPhoneNumber }, sessionId);
      if (newPhoneNumber) navigation.setParams({ newPhoneNumber: undefined, sessionId: undefined });
      announce(localizeString('profile.success'));
      // Saved fields follow the record again. What was typed meanwhile still counts as unsaved.
      for (const name of fieldNames) if (getValues(name) === form[name]) resetField(name);
    } catch (error) {
      logError(error);
      if (!userSlice.getIsSessionOver(store.getState())) showFailureAlert(error);
    }
  }

  const submit = () => void oneAtATime(handleSubmit(save));

  function editPhoneNumber() {
    navigation.navigate(ScreenNames.phoneVerificationStack, {
      screen: ScreenNames.validatePhoneNumber,
      params: {
        otpTriggerSource: 'accountUpdate',
        onOtpSuccess: (result) =>
          // The plain name returns to the open screen, which keeps its form.
          navigation.navigate(ScreenNames.account, {
            newPhoneNumber: result.phoneNumber,
            sessionId: result.sessionId,
          }),
      },
    });
  }

  function openClosing() {
    trackEvent(events.closeAccount, { date: new Date().toString() });
    showWebView(navigation, 'accountScreen.closeAccountTitle', 'links.closeAccountUrl');
  }

  return (
    <FormWrapper>
      <Text type="title" accessibilityRole="header">
        {localizeString('accountScreen.title')}
      </Text>
      <Text type="small" fontWeight="bold" style={styles.note}>
        * {localizeString('signUpEmail.mandatoryField')}
      </Text>
      {names.map(({ name, label, autoComplete, testID }, index) => (
        <ControlledInput
          key={name}
          control={control}
          name={name}
          fieldText={localizeString(label)}
          isRequired
          textInputProps={{
            autoComplete,
            autoCapitalize: 'words',
            ...focusNextField(names[index + 1]?.name, setFocus, isChanged ? submit : undefined),
            testID,
          }}
        />
      ))}
      <View style={styles.email}>
        <Text type="small">{localizeString('accountScreen.email').trim()}</Text>
        <Text>{user?.email}</Text>
        <Link
          type="small"
          translation={localizeString('accountScreen.faq')}
          linkText={localizeString('accountScreen.faqLinkText')}
          onPress={() => showWebView(navigation, 'accountScreen.faqLinkText', 'links.faqs')}
          testID={testIds.faq}
        />
      </View>
      {enablePhoneVerification && showsPhone ? (
        <PhoneNumber
          number={newPhoneNumber ?? user?.phone ?? undefined}
          isVerified={Boolean(user?.isPhoneVerified || newPhoneNumber)}
          onEdit={editPhoneNumber}
        />
      ) : null}
      <Text type="title" accessibilityRole="header">
        {localizeString('accountScreen.notifications')}
      </Text>
      <Text type="medium" style={styles.note}>
        {localizeString('register.optInIntro')}
      </Text>
      {optIns.map(({ name, label, testID }) => (
        <ControlledCheckBox key={name} control={control} name={name} testID={testID}>
          <Text>{localizeString(label)}</Text>
        </ControlledCheckBox>
      ))}
      {isCloseAccountEnabled ? (
        <View style={styles.email}>
          <Text type="title" accessibilityRole="header">
            {localizeString('accountScreen.closeAccountTitle')}
          </Text>
          <Link
            type="medium"
            translation={localizeString('accountScreen.closeAccountDescription')}
            linkText={localizeString('accountScreen.closeAccountLinkText')}
            onPress={openClosing}
            testID={testIds.closeAccount}
          />
        </View>
      ) : null}
      {isChanged ? (
        <FormButton
          text={localizeString('accountScreen.saveButtonText')}
          isLoading={isLoading}
          isValid={formState.isValid}
          onPress={submit}
          testID={testIds.save}
        />
      ) : null}
    </FormWrapper>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: spacing.xSmall, marginBottom: spacing.medium },
  email: { gap: spacing.xSmall, marginBottom: spacing.large },
});
