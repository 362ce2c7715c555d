import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsOpen } from '#/core/hooks/useIsOpen';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useFailureAlert } from '#/notices/useFailureAlert';
import { ScreenWrapper } from '#/screens/phoneVerification/ScreenWrapper';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { kitImages } from '#/ui-kit/kitImages';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

export const testIds = { button: 'Button:Continue', picture: 'Image:RockHands' } as const;

/** Confirms the verified number, and hands back to whoever asked for it. */
export function SuccessScreen({
  route: { params },
}: ScreenProps<typeof ScreenNames.phoneVerificationSuccess>) {
  const maxHeight = useMaxPictureHeight();
  const [isHandingBack, setIsHandingBack] = useState(false);
  const isOpen = useIsOpen();
  const oneAtATime = useOneAtATime();
  const showFailureAlert = useFailureAlert();

  async function handBack() {
    setIsHandingBack(true);
    try {
      await params.onOtpSuccess(params, isOpen);
    } catch (error) {
      logError(error);
      if (isOpen()) showFailureAlert(error);
    }
    setIsHandingBack(false);
  }

  return (
    <ScreenWrapper>
      <View style={styles.content}>
        <Text type="titleLarge" accessibilityRole="header" textAlign="center">
          {localizeString('phoneVerification.successScreenTitle')}
        </Text>
        <PlatformImage
          alt=""
          source={kitImages.rockHands}
          contentFit="contain"
          style={[styles.picture, { maxHeight }]}
          testID={testIds.picture}
        />
      </View>
      <FormButton
        text={localizeString('phoneVerification.submitButtonText')}
        isValid
        isLoading={isHandingBack}
        onPress={() => void oneAtATime(handBack)}
        testID={testIds.button}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.large },
  picture: { width: '80%', aspectRatio: 1 },
});
