import { logInfo } from '#/core/logging/logger';
import { delay } from '#/core/time/delay';

export const SCROLL_TO_INDEX_CRASHLYTICS = 'ScrollToIndex was called';
export const SCROLL_TO_INDEX_SECTION_CRASHLYTICS =
  'Scroll to index failed in the section component';
export const SCROLL_TO_INDEX_MENU_CRASHLYTICS = 'Scroll to index failed in the menu component';

const PAUSE = 500;

/** Scrolls again after a pause, in which the missing rows can be laid out. */
export async function scrollRetry(scroll: () => void) {
  await delay(PAUSE);
  logInfo(SCROLL_TO_INDEX_CRASHLYTICS);
  scroll();
}

/** Deals with a place in the menu, or in its row of categories, that can't be scrolled to yet. */
export function onScrollToIndexFailed(scroll: () => void, isCategoryRow: boolean) {
  logInfo(isCategoryRow ? SCROLL_TO_INDEX_SECTION_CRASHLYTICS : SCROLL_TO_INDEX_MENU_CRASHLYTICS);
  return scrollRetry(scroll);
}
