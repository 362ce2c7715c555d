import { useEffect } from 'react';

import { closeTopLayer } from '#/core/platform/screen/pageLayers.web';
import { navigationRef } from '#/navigation/navigationRef';

/**
 * Lets the browser's back button close the dialog in front, or else lead back one screen. The app has a
 * single page, which the button would leave; so each step that can be undone adds an entry to its history.
 */
export function useBrowserBack() {
  useEffect(() => {
    function addEntry() {
      if (navigationRef.canGoBack()) window.history.pushState(null, '');
    }
    function goBack() {
      if (closeTopLayer()) {
        // A dialog that can't be closed needs its entry again. After any other it is left over.
        window.history.pushState(null, '');
        return;
      }
      if (!navigationRef.canGoBack()) {
        // Entries are left over from steps that were undone in the app.
        window.history.back();
        return;
      }
      const shown = navigationRef.getRootState();
      navigationRef.goBack();
      // A screen that can't be left needs its entry again, or the next press would leave the app.
      if (navigationRef.getRootState() === shown) addEntry();
    }

    const stopListening = navigationRef.addListener('state', addEntry);
    window.addEventListener('popstate', goBack);
    return () => {
      stopListening();
      window.removeEventListener('popstate', goBack);
    };
  }, []);
}
