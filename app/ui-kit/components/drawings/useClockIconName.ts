import { useNow } from '#/core/device/useNow';
import { getClockIconName } from '#/ui-kit/components/texts/DictionaryUtils';

const CLOCK_INTERVAL = 30_000;

/** The clock face of the current hour, which moves on while nothing else changes. */
export function useClockIconName() {
  return getClockIconName(useNow(CLOCK_INTERVAL));
}
