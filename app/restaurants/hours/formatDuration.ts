import { localizeString } from '#/core/texts/localizeString';
import { formatDateTime, toDateTime } from '#/core/time/dateTime';
import type { DateValue } from '#/core/time/dateTime';

/** Such as "1h5m30s", each part optional. */
const DURATION = /^(?:(-?\d+)h)?(?:(-?\d+)m)?(?:(-?\d+)s)?$/;

function toMinutes(duration: string): number | undefined {
  const parts = duration ? DURATION.exec(duration) : null;
  if (!parts) return undefined;
  const [hours, minutes, seconds] = parts.slice(1).map((part) => Number(part ?? 0));
  return hours * 60 + minutes + Math.round(seconds / 60);
}

/** How long a delivery takes, in minutes; empty when an end of the range can't be read. */
export function formatDuration(begin?: string | null, end?: string | null): string {
  const fromInMinutes = toMinutes(begin ?? '');
  const toInMinutes = toMinutes(end ?? '');
  if (fromInMinutes === undefined || toInMinutes === undefined) return '';
  if (fromInMinutes === toInMinutes) {
    return localizeString('deliveryAddress.deliveryEta', { timeInMinutes: fromInMinutes });
  }
  return localizeString('deliveryAddress.deliveryEtaRange', { fromInMinutes, toInMinutes });
}

/** When a delivery arrives: the time, and the day as well unless it is within a day from now. */
export function formatEta(now: DateValue, arrival: DateValue): string {
  const reference = toDateTime(now);
  const time = toDateTime(arrival);
  const isWithinDay = time > reference && time < reference.plus({ days: 1 });
  return formatDateTime(time, isWithinDay ? 'HH:mm' : 'HH:mm [on] DD/MM');
}
