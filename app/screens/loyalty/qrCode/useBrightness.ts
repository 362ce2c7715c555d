import { useState } from 'react';

import { logError } from '#/core/logging/logger';
import { screenBrightness } from '#/core/platform/screen/screenBrightness';

const UNKNOWN = 0.5;

type Raise = { before?: number };

/** All codes on the screen. One can lie over another, and they share the brightness. */
const shownCodes = new Set<object>();
let current: Raise | undefined;

/** Makes the screen bright enough for a scanner while a code is shown, and ends that again. */
export function useBrightness() {
  const [code] = useState({});

  async function increaseBrightness() {
    shownCodes.add(code);
    // A second reading would take the raised brightness for the phone's own.
    if (current) return;
    const raise: Raise = {};
    current = raise;
    const before = await screenBrightness.read().catch(() => UNKNOWN);
    // The code may have been closed meanwhile.
    if (current !== raise) return;
    raise.before = before;
    await screenBrightness.raise().catch(logError);
  }

  async function resetScreenBrightness() {
    shownCodes.delete(code);
    if (shownCodes.size > 0) return;
    const before = current?.before;
    current = undefined;
    if (before !== undefined) await screenBrightness.restore(before).catch(logError);
  }

  return { increaseBrightness, resetScreenBrightness };
}
