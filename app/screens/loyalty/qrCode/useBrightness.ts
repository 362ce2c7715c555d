import { useRef } from 'react';

import { logError } from '#/core/logging/logger';
import { screenBrightness } from '#/core/platform/screenBrightness';

const UNKNOWN = 0.5;

type Raise = { before?: number };

/** Makes the screen bright enough for a scanner while a code is shown, and ends that again. */
export function useBrightness() {
  const current = useRef<Raise>(undefined);

  async function increaseBrightness() {
    // A second reading would take the raised brightness for the phone's own.
    if (current.current) return;
    const raise: Raise = {};
    current.current = raise;
    const before = await screenBrightness.read().catch(() => UNKNOWN);
    // The code may have been closed meanwhile.
    if (current.current !== raise) return;
    raise.before = before;
    await screenBrightness.raise().catch(logError);
  }

  async function resetScreenBrightness() {
    const before = current.current?.before;
    current.current = undefined;
    if (before !== undefined) await screenBrightness.restore(before).catch(logError);
  }

  return { increaseBrightness, resetScreenBrightness };
}
