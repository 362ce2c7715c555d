import { useEffect } from 'react';

import {
  addHistoryEntry,
  onHistoryBack,
  returnToEntry,
} from '#/core/platform/screen/browserHistory.web';
import { closeTopLayer, hasPageLayer } from '#/core/platform/screen/pageLayers.web';
import { navigationRef } from '#/navigation/navigationRef';

/** Closes a screen that lies over another one, such as a document, as the key closes dialogs. */
function closeByEscape({ key, target }: KeyboardEvent) {
  // In a text field the key may be meant for the browser's suggestions.
  const isTyping = target instanceof Element && target.matches('input, textarea');
  if (key !== 'Escape' || isTyping || hasPageLayer()) return;
  const options = navigationRef.getCurrentOptions();
  if (options && 'presentation' in options && options.presentation === 'transparentModal')
    navigationRef.goBack();
}

const readScreen = () => navigationRef.getCurrentRoute()?.key;

/**
 * Makes the browser's back button close the dialog in front, or else go back one screen. The app is
 * a single page, which the button would leave; so each navigation step adds an entry to the
 * history.
 */
export function useBrowserBack() {
  useEffect(() => {
    /** What each entry shows; those of dialogs are left out. */
    const screens: (string | undefined)[] = [];

    function addEntry() {
      if (navigationRef.canGoBack()) addHistoryEntry();
      screens[window.history.state ?? 0] = readScreen();
    }
    function goBack(steps: number) {
      if (closeTopLayer()) {
        // A dialog that stays open needs its entry again; after any other it does no harm.
        returnToEntry();
        return;
      }
      if (!navigationRef.canGoBack()) {
        // The app itself went back some steps, and their entries are left over.
        window.history.back();
        return;
      }
      do {
        const shown = readScreen();
        navigationRef.goBack();
        if (readScreen() === shown) {
          // The screen stays open, and the next press must not leave the app.
          returnToEntry();
          return;
        }
        // Several steps lead to an entry of the button's list, or in Firefox past those without a press.
      } while (steps > 1 && screens.indexOf(readScreen()) > (window.history.state ?? 0));
    }

    const stopListening = navigationRef.addListener('state', addEntry);
    const stopFollowing = onHistoryBack(goBack);
    // Before an open dialog takes the key and closes.
    window.addEventListener('keydown', closeByEscape, { capture: true });
    return () => {
      stopListening();
      stopFollowing();
      window.removeEventListener('keydown', closeByEscape, { capture: true });
    };
  }, []);
}
