import { getActionFromState } from '@react-navigation/native';
import { useEffect } from 'react';

import { APP_DEEP_LINK_PREFIX, config } from '#/navigation/deepLinks/deepLinkPaths';
import { getLinkedState } from '#/navigation/deepLinks/getLinkedState';
import { getInitialURL, subscribe } from '#/navigation/deepLinks/navigationLinking';
import { navigationRef } from '#/navigation/navigationRef';

const getStateOf = (link: string) =>
  link.startsWith(APP_DEEP_LINK_PREFIX)
    ? getLinkedState(link.slice(APP_DEEP_LINK_PREFIX.length))
    : undefined;

function follow(link: string) {
  const state = getStateOf(link);
  const action = state && getActionFromState(state, config);
  if (action) navigationRef.dispatch(action);
}

/** Lays out what the splash is going to make room for. */
function startWith(link: string) {
  const state = getStateOf(link);
  const main = navigationRef.getRootState()?.routes[0];
  if (main?.state) follow(link);
  else if (main && state) {
    const [first, ...others] = state.routes;
    // By the same key the splash stays, and with it the work that it waits for.
    navigationRef.resetRoot({ ...state, routes: [{ ...first, key: main.key }, ...others] });
  }
}

/** Follows the link in the page's address, and those that the app opens itself. */
export function useBrowserLinks() {
  useEffect(() => {
    void getInitialURL().then((link) => link && startWith(link));
    return subscribe(follow);
  }, []);
}
