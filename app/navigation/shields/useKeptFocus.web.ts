import { useEffect } from 'react';

import { watchFocus } from '#/core/platform/screen/pageFocus.web';

/** Gives the focus to the heading of a new screen, and back to where it was on one that shows again. */
export function useKeptFocus() {
  useEffect(watchFocus, []);
}
