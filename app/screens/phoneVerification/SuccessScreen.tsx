import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { ScreenWrapper } from '#/screens/phoneVerification/ScreenWrapper';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { kitImages } from '#/ui-kit/kitImages';

export const testIds = { button: 'Button:Continue', picture: 'Image:RockHands' } as const;

/** Confirms the verified number, and hands back to whoever asked for it. */
export function SuccessScreen({
  route: { params },
}: ScreenProps<typeof ScreenNames.phoneVerificationSuccess>) {
  return (
    <ScreenWrapper>
      <View style={styles.content}>
        <Text type="titleLarge" accessibilityRole="header" textAlign="center">
          {localizeString('phoneVerification.successScreenTitle')}
        </Text>
        <Image
          alt=""
          source={kitImages.rockHands}
          contentFit="contain"
          style={styles.picture}
          testID={testIds.picture}
        />
      </View>
      <FormButton
        text={localizeString('phoneVerification.submitButtonText')}
        isValid
        onPress={() => params.onOtpSuccess(params)}
        testID={testIds.button}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 24 },
  picture: { width: '80%', aspectRatio: 1 },
});
