import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '#/ui-kit/components/buttons/Button';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { spacing } from '#/ui-kit/theme/theme';

type CheckinButtonProps = {
  checkInLabel?: string;
  onCheckIn?: () => void;
  checkInEnabled?: boolean;
  type?: ButtonProps['type'];
  /** The check-in is being sent. */
  working?: boolean;
  testID?: string;
};

/** The button with which customers check in. */
export function CheckinButton({
  checkInLabel = 'Check in',
  onCheckIn,
  checkInEnabled = false,
  type = 'primary',
  working = false,
  testID,
}: CheckinButtonProps) {
  return (
    <Button
      type={type}
      text={checkInLabel}
      disabled={!checkInEnabled}
      onPress={() => onCheckIn?.()}
      testID={testID}
    >
      {working ? (
        <View style={styles.spinner}>
          <Spinner colorName="white" size={20} />
        </View>
      ) : null}
    </Button>
  );
}

const styles = StyleSheet.create({ spinner: { marginLeft: spacing.xSmall } });
