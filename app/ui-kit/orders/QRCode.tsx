import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { CountdownTimer } from '#/ui-kit/orders/CountdownTimer';
import { LiveIndicator } from '#/ui-kit/orders/liveOrder/LiveIndicator';
import { QrSymbol } from '#/ui-kit/orders/QrSymbol';
import { spacing } from '#/ui-kit/theme/theme';

type QRCodeProps = {
  value?: string;
  /** The code's number in readable form. */
  displayValue?: string | number | null;
  description?: string;
  /** In milliseconds since 1970; null if the code doesn't expire. */
  qrCodeExpiryDateTime?: number | null;
  countdownText?: string;
  expiryText?: string;
};

export const testIds = {
  header: 'QrCode:Header',
  displayedCode: 'QrCode:DisplayedCode',
  description: 'QrCode:Description',
  footer: 'QrCode:Footer',
} as const;

/** Groups the digits for reading out: "1 2345 6789 0123". */
function groupDigits(code: string): string {
  return `${code.slice(0, 1)} ${code.slice(1).replace(/\d{4}(?=.)/g, '$& ')}`;
}

/** A member's QR code, which the customer shows or reads out at the counter. */
export function QRCode({
  value,
  displayValue,
  description,
  qrCodeExpiryDateTime,
  countdownText,
  expiryText,
}: QRCodeProps) {
  return (
    <View style={styles.code}>
      <QrSymbol value={value} size={180} />
      <View style={styles.number}>
        <LiveIndicator size={18} />
        <Text type="qrCode" testID={testIds.displayedCode}>
          {groupDigits(String(displayValue ?? ''))}
        </Text>
      </View>
      {description ? (
        <Text type="medium" textAlign="center" testID={testIds.description}>
          {description}
        </Text>
      ) : null}
      {qrCodeExpiryDateTime == null ? null : (
        <CountdownTimer
          expiryTimeStamp={qrCodeExpiryDateTime}
          countdownText={countdownText}
          expiredText={expiryText}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  code: { alignItems: 'center', gap: spacing.xLarge },
  number: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
});
