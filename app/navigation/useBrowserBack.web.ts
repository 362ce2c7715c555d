import { useEffect } from 'react';

import { navigationRef } from '#/navigation/navigationRef';

/**
 * Lets the browser's back button lead back one screen. The app has a single page, which the button
 * would leave; so each step that can be undone adds an entry to the page's history.
 */
export function useBrowserBack() {
  useEffect(() => {
    function addEntry() {
      if (navigationRef.canGoBack()) window.history.pushState(null, '');
    }
    function goBack() {
      if (navigationRef.canGoBack()) navigationRef.goBack();
      // Entries are left over from steps that were undone in the app.
      else window.history.back();
    }

    const stopListening = navigationRef.addListener('state', addEntry);
    window.addEventListener('popstate', goBack);
    return () => {
      stopListening();
      window.removeEventListener('popstate', goBack);
    };
  }, []);
}
