import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { LoadingModal } from '#/ui-kit/components/modals/LoadingModal';
import { spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

export const testIds = { button: 'Button:close' } as const;

/** Asks once more before the verification is skipped. */
export function OTPSkipModal() {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <LoadingModal
      isVisible
      onBackButtonPress={goBack}
      titleText={localizeString('phoneVerification.otpSkipModalTitle')}
      descriptionText={localizeString('phoneVerification.otpSkipModalDescription')}
      icon={{ name: 'information', color: 'oxbowBlack' }}
    >
      <View style={styles.buttons}>
        <TrackedButton
          name="otp_skip_cancel"
          text={localizeString('phoneVerification.otpSkipModalContinueButton')}
          onPress={goBack}
          testID={testIds.button}
        />
        <TrackedButton
          name="otp_skip_continue"
          type="secondary"
          text={localizeString('phoneVerification.otpSkipModalSkipButton')}
          onPress={() =>
            navigation.navigate(ScreenNames.deliveryCheckout, { otpStatus: 'skipped' })
          }
          testID={testIds.button}
        />
      </View>
    </LoadingModal>
  );
}

const styles = StyleSheet.create({ buttons: { gap: spacing.small } });
