import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ALERT_TYPE, type AlertType } from '#/ui-kit/alertTypes';
import { Button } from '#/ui-kit/components/buttons/Button';
import { ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { useKeyboardReturn } from '#/ui-kit/components/modals/useKeyboardReturn';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { scale, verticalScale } from '#/ui-kit/theme/scale';
import { spacing, type ButtonType } from '#/ui-kit/theme/theme';

/** The fields of the app's global alert that the dialog uses. */
export type AlertContent = {
  type: AlertType;
  isVisible?: boolean;
  header?: string;
  message?: string;
  buttonText?: string;
  /** The text of the second button, which only the no-network alert has. */
  closeButtonText?: string;
  showCloseCross?: boolean;
  showButton?: boolean;
  comesFirst?: boolean;
};

type ContentProps = {
  alert: AlertContent;
  closeAlert: () => void;
  showQRcodeModal?: () => void;
};

type Props = Omit<ContentProps, 'alert'> & { alert?: AlertContent };

export const testIds = {
  emailSentAlert: 'View:EmailSentAlert',
  noNetworkAlert: 'View:NoNetworkAlert',
  errorV2Alert: 'View:ErrorV2Alert',
  defaultAlert: 'View:DefaultAlert',
  alertButton: 'Button:Alert',
  emailSentButton: 'Button:EmailSent',
  noNetworkButton: 'Button:NoNetwork',
  errorV2Button: 'Button:ErrorV2',
  closeCrossPressable: 'Pressable:CloseCross',
} as const;

function stayOpen() {}

/** The dialog of the app's global alert, with a layout for each type. */
export function Alert({ alert, closeAlert, showQRcodeModal }: Props) {
  if (!alert) return null;

  const { isVisible = false, header, showCloseCross = true, showButton = true } = alert;
  // The next alert may have the same title; a double tap must not meet the same button there.
  const key = alert.message;
  return (
    <Modal
      isVisible={isVisible}
      onBackButtonPress={showCloseCross || showButton ? closeAlert : undefined}
      onLinkOpen={alert.comesFirst ? stayOpen : undefined}
      accessibilityLabel={header}
    >
      {showCloseCross ? (
        <ClosePressable
          key={key}
          onPress={closeAlert}
          style={styles.closeCross}
          testID={testIds.closeCrossPressable}
        >
          <Icon name="modalClose" colorName="inactiveGray" size={30} />
        </ClosePressable>
      ) : null}
      <ScrollView style={styles.content}>
        <AlertBody
          key={key}
          alert={alert}
          closeAlert={closeAlert}
          showQRcodeModal={showQRcodeModal}
        />
      </ScrollView>
    </Modal>
  );
}

function AlertBody(props: ContentProps) {
  switch (props.alert.type) {
    case ALERT_TYPE.EMAIL_SENT:
      return <EmailSentAlert {...props} />;
    case ALERT_TYPE.NO_NETWORK:
      return <NoNetworkAlert {...props} />;
    case ALERT_TYPE.ERROR_V2:
      return <ErrorV2Alert {...props} />;
    default:
      return <DefaultAlert {...props} />;
  }
}

function Header({ alert }: Pick<ContentProps, 'alert'>) {
  return (
    <Text type="title" accessibilityRole="header" textAlign="center">
      {alert.header}
    </Text>
  );
}

function Message({ alert }: Pick<ContentProps, 'alert'>) {
  return (
    <Text type="medium" textAlign="center">
      {alert.message}
    </Text>
  );
}

type CloseButtonProps = ContentProps & { type?: ButtonType; testID: string };

function CloseButton({ alert, closeAlert, type, testID }: CloseButtonProps) {
  const { buttonText, showButton = true } = alert;
  if (!showButton) return null;
  return (
    <Button
      type={type}
      text={buttonText}
      onPress={closeAlert}
      containerStyle={styles.button}
      testID={testID}
    />
  );
}

function EmailSentAlert(props: ContentProps) {
  return (
    <View style={styles.emailSent} testID={testIds.emailSentAlert}>
      <Header {...props} />
      <View style={{ height: 35 }} />
      <Message {...props} />
      <CloseButton {...props} testID={testIds.emailSentButton} />
    </View>
  );
}

function NoNetworkAlert({ alert, closeAlert, showQRcodeModal = closeAlert }: ContentProps) {
  const { buttonText, closeButtonText, showButton = true } = alert;
  useKeyboardReturn();
  return (
    <View style={styles.noNetwork} testID={testIds.noNetworkAlert}>
      <Header alert={alert} />
      <View style={{ height: 12 }} />
      <Message alert={alert} />
      {showButton ? (
        <View style={styles.buttons}>
          {closeButtonText ? (
            <Button
              text={closeButtonText}
              onPress={showQRcodeModal}
              testID={testIds.noNetworkButton}
            />
          ) : null}
          <Button
            type={closeButtonText ? 'secondary' : 'primary'}
            text={buttonText}
            onPress={closeAlert}
          />
        </View>
      ) : null}
    </View>
  );
}

function ErrorV2Alert(props: ContentProps) {
  return (
    <View testID={testIds.errorV2Alert}>
      <PlatformImage
        alt=""
        source={kitImages.error_boy}
        contentFit="contain"
        style={styles.errorPicture}
      />
      <View style={styles.errorTexts}>
        <Header {...props} />
        <View style={{ height: 16 }} />
        <Message {...props} />
        <CloseButton {...props} testID={testIds.errorV2Button} />
      </View>
    </View>
  );
}

function DefaultAlert(props: ContentProps) {
  const { type, header, message, showCloseCross = true } = props.alert;
  return (
    <View style={showCloseCross && styles.belowCloseCross} testID={testIds.defaultAlert}>
      <Text
        type="title"
        accessibilityRole="header"
        // At larger sizes the long words wouldn't fit on a line.
        maxFontSizeMultiplier={1.2}
        style={styles.largeHeader}
      >
        {header}
      </Text>
      <View style={styles.picture}>
        <AlertPicture type={type} />
      </View>
      <Text type="medium" style={styles.largeMessage}>
        {message}
      </Text>
      <CloseButton {...props} type="secondary" testID={testIds.alertButton} />
      <View style={{ height: 8 }} />
    </View>
  );
}

function AlertPicture({ type }: { type: AlertType }) {
  // On a low screen, the button would lie below the edge.
  const size = useWindowDimensions().height < 720 ? 48 : 128;
  switch (type) {
    case ALERT_TYPE.ERROR:
      return <Icon name="alertCircle" colorName="error" size={size} />;
    case ALERT_TYPE.WARNING:
      return <Icon name="alertCircle" colorName="warning" size={size} />;
    case ALERT_TYPE.PROCESSING:
      return <Spinner colorName="green" size={size} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  closeCross: { position: 'absolute', top: 16, right: 16, zIndex: 1 },
  // As high as its content, but never higher than the screen, so that the buttons stay visible.
  content: { flexGrow: 0 },
  button: { marginTop: spacing.xLarge },
  emailSent: { paddingTop: spacing.medium },
  noNetwork: { paddingTop: spacing.medium, paddingBottom: spacing.medium },
  buttons: { marginTop: spacing.medium, gap: 14 },
  errorPicture: {
    width: scale(312),
    maxWidth: '100%',
    height: verticalScale(248),
    alignSelf: 'center',
  },
  errorTexts: { paddingTop: spacing.medium, paddingBottom: spacing.medium },
  belowCloseCross: { paddingTop: spacing.medium },
  largeHeader: { paddingTop: 4, fontSize: 42, lineHeight: 42, textAlign: 'center' },
  picture: { alignItems: 'center', paddingTop: spacing.xLarge, paddingBottom: spacing.xLarge },
  largeMessage: { fontSize: 16, textAlign: 'center' },
});
