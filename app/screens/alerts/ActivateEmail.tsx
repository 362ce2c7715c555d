import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { useMediaQuery } from '#/core/device/useMediaQuery';
import { useUser } from '#/core/member/UserProvider';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { AlertContextValue } from '#/providers/AlertProvider';
import { useResendEmail } from '#/screens/alerts/useResendEmail';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Link } from '#/ui-kit/components/buttons/Link';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

type Props = Pick<AlertContextValue, 'closeAlert'> & { isVisible: boolean };

export const testIds = {
  continueButton: 'Button:Continue',
  resendLink: 'Link:Resend',
  errorItemText: 'ErrorItem:ActivateEmailAlerText',
} as const;

/** Why the prompt was closed, as analytics is told. */
const CloseEvent = { NavExit: 'nav_exit', Continue: 'continue', Native: 'native_back' } as const;

/** Asks a new member to confirm the e-mail address, and sends the e-mail for it again. */
export function ActivateEmail({ isVisible, closeAlert }: Props) {
  const { trackEvent, trackScreenView, trackPreviousScreenView } = useEventTracker();
  const { user, fetchUser } = useUser();
  const { errorKey, resendVerificationEmail } = useResendEmail(user);
  const { isSmallScreen } = useMediaQuery();
  const textType = isSmallScreen ? 'medium' : 'large';
  const pictureSize = Math.min(isSmallScreen ? 150 : 240, useMaxPictureHeight());
  const body = useRef<ScrollView>(null);

  useEffect(() => {
    if (isVisible) trackScreenView(ScreenNames.signupVerificationPrompt);
  }, [isVisible, trackScreenView]);

  function close(actionName: string) {
    trackEvent(events.signUpVerificationPrompted, { actionName });
    // The address may have been confirmed while the prompt was open.
    if (user && !user.checkEmail) fetchUser(user);
    trackPreviousScreenView();
    closeAlert();
  }

  function resend() {
    trackEvent(events.resend_verification_email);
    void resendVerificationEmail();
  }

  return (
    <Modal
      type="wide"
      isVisible={isVisible}
      title={localizeString('register.activateAccountTitleV10')}
      titleJustifyContent="center"
      onClose={() => close(CloseEvent.NavExit)}
      onBackButtonPress={() => close(CloseEvent.Native)}
    >
      <ScrollView
        ref={body}
        // On a small phone the error would come up below the edge, unseen.
        onContentSizeChange={() => errorKey && body.current?.scrollToEnd()}
        contentContainerStyle={[styles.content, isSmallScreen && styles.small]}
      >
        <Text type={textType} textAlign="center">
          {localizeString('register.activateAccountMessage')}
        </Text>
        <PlatformImage
          alt=""
          source={images.emailSent}
          contentFit="contain"
          style={{ width: pictureSize, height: pictureSize }}
        />
        <View>
          <Text type={textType} textAlign="center">
            {localizeString('register.activateAccountEmail')}
          </Text>
          <Text type={isSmallScreen ? 'mediumBold' : 'largeBold'} textAlign="center">
            {user?.email}
          </Text>
        </View>
        <Button
          text={localizeString('register.continue')}
          onPress={() => close(CloseEvent.Continue)}
          testID={testIds.continueButton}
        />
        <Link
          type={textType}
          translation={localizeString('register.resendEmail')}
          linkText={localizeString('register.resendEmailLink')}
          onPress={resend}
          testID={testIds.resendLink}
        />
        {errorKey ? (
          <ErrorItem
            message={localizeString(errorKey)}
            fontType={isSmallScreen ? 'mediumSemi' : 'largeSemi'}
            iconSize={28}
            textTestID={testIds.errorItemText}
          />
        ) : null}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.large, paddingBottom: spacing.xSmall },
  small: { gap: spacing.small },
});
