import { DateUtils } from '#/core/time/DateUtils';
import { Text } from '#/ui-kit/components/texts/Text';
import { useCountdown } from '#/ui-kit/orders/useCountdown';

type Props = {
  /** In milliseconds since 1970. */
  expiryTimeStamp: number;
  countdownText?: string;
  expiredText?: string;
};

/** Shows the time left until something expires, and then that it has expired. */
export function CountdownTimer({ expiryTimeStamp, countdownText = '', expiredText }: Props) {
  const left = useCountdown(expiryTimeStamp);
  return (
    <Text type="medium" textAlign="center" allowFontScaling={false}>
      {left > 0 ? `${countdownText} ${DateUtils.milliToCountdownString(left)}` : expiredText}
    </Text>
  );
}
