import type { OfferedServiceType } from '#/ordering/serviceType/offeredServiceTypes';
import { Text } from '#/ui-kit/components/texts/Text';
import { IconLine } from '#/ui-kit/restaurants/IconLine';

type Props = { option: OfferedServiceType };

/** A way to collect and its hours of today: "Takeaway - 10:00 - 22:00". */
export function ServiceTypeLine({ option: { icon, label, timespan } }: Props) {
  const text = <Text>{`${label} - ${timespan}`}</Text>;
  return icon ? <IconLine icon={icon}>{text}</IconLine> : text;
}
