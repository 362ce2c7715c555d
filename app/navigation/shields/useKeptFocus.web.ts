import { useEffect } from 'react';

import { watchFocus } from '#/core/platform/screen/pageFocus.web';

/**
 * Moves the focus to the heading of a new screen; a screen that shows again gets its last focus
 * back.
 */
export function useKeptFocus() {
  useEffect(watchFocus, []);
}
