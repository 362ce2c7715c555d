import { StyleSheet } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useOpenQrCode } from '#/navigation/actions/useOpenQrCode';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** For a header in a dark colour. */
  darkContent?: boolean;
};

export const QR_CODE_BUTTON_TEST_ID = 'QrCode:Button';

/** The header's button that opens the member's QR code. */
export function QrCodeButton({ darkContent = false }: Props) {
  const { isLoyaltyAvailable } = useConfig();
  const openQrCode = useOpenQrCode();
  if (!isLoyaltyAvailable) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('qrCode.showYourCode')}
      onPress={openQrCode}
      style={styles.button}
      testID={QR_CODE_BUTTON_TEST_ID}
    >
      <Icon name={darkContent ? 'qrcodewhite' : 'qrcodenew'} size={32} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { height: '100%', justifyContent: 'center', paddingHorizontal: spacing.medium },
});
