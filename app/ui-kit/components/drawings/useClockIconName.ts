import { useNow } from '#/core/device/useNow';
import { getClockIconName } from '#/ui-kit/components/texts/DictionaryUtils';

const CLOCK_INTERVAL = 30_000;

/** The icon with the current hour; changes by itself when the hour does. */
export function useClockIconName() {
  return getClockIconName(useNow(CLOCK_INTERVAL));
}
