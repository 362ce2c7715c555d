import { useEffect } from 'react';

import { watchFocus } from '#/core/platform/screen/pageFocus.web';

/** Moves the focus to a new screen's heading, and back when the last screen shows again. */
export function useRestoreFocus() {
  useEffect(watchFocus, []);
}
