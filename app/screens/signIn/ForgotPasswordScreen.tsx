import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import type { ScreenNames } from '#/core/ScreenNames';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { TextUtils } from '#/core/texts/TextUtils';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { useLogin } from '#/screens/signIn/login/useLogin';
import { Button } from '#/ui-kit/components/buttons/Button';
import { EmailInput } from '#/ui-kit/components/inputs/EmailInput';
import { ModalScreen } from '#/ui-kit/components/modals/ModalScreen';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { email: 'input:Email', submit: 'button:Submit' } as const;

function findMistake(email: string): string {
  if (!email) return localizeString('userFields.errorFieldRequired');
  return TextUtils.isValidEmail(email) ? '' : localizeString('userFields.errorEmailNotValid');
}

/** Has an e-mail sent with which a member chooses a new password. */
export function ForgotPasswordScreen({ route }: ScreenProps<typeof ScreenNames.forgotPassword>) {
  const goBack = useGoBack();
  const { trackEvent } = useEventTracker();
  const { onForgotPasswordPress } = useLogin();
  const [typedEmail, setEmail] = useState(route.params?.email ?? '');
  const [feedback, setFeedback] = useState('');
  const [isSent, setIsSent] = useState(false);

  async function confirm() {
    const email = typedEmail.trim();
    const mistake = findMistake(email);
    setFeedback(mistake);
    if (mistake) return;
    try {
      await onForgotPasswordPress(email);
      trackEvent(events.password_reset);
      setIsSent(true);
    } catch (error) {
      setFeedback(localizeString(errorKeyOf(error)));
    }
  }

  return (
    <ModalScreen
      type="wide"
      title={localizeString('forgotPassword.forgotPassword')}
      onClose={goBack}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text type="medium">{localizeString('forgotPassword.instruction')}</Text>
        <EmailInput
          label={localizeString('userFields.email')}
          value={typedEmail}
          onChangeText={setEmail}
          error={Boolean(feedback)}
          feedbackMessage={feedback}
          returnKeyType="send"
          onSubmitEditing={() => {
            if (!isSent) void confirm();
          }}
          testID={testIds.email}
        />
        <View style={styles.button}>
          <Button
            type="secondary"
            text={localizeString(isSent ? 'forgotPassword.emailSent' : 'forgotPassword.confirm')}
            disabled={isSent}
            onPress={() => void confirm()}
            testID={testIds.submit}
          />
        </View>
      </ScrollView>
    </ModalScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.medium, padding: spacing.medium },
  button: { width: '50%', alignSelf: 'center' },
});
