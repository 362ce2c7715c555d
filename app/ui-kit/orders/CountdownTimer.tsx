import { DateUtils } from '#/core/time/DateUtils';
import { Text } from '#/ui-kit/components/texts/Text';
import { useCountdown } from '#/ui-kit/orders/useCountdown';

type Props = {
  /** Milliseconds since the epoch. */
  expiryTimeStamp: number;
  countdownText?: string;
  expiredText?: string;
};

/** The time left until something runs out, and then that it has. */
export function CountdownTimer({ expiryTimeStamp, countdownText = '', expiredText }: Props) {
  const left = useCountdown(expiryTimeStamp);
  return (
    <Text type="medium" textAlign="center" allowFontScaling={false}>
      {left > 0 ? `${countdownText} ${DateUtils.milliToCountdownString(left)}` : expiredText}
    </Text>
  );
}
