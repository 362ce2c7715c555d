import { getActionFromState } from '@react-navigation/native';
import { useEffect } from 'react';

import { config } from '#/navigation/deepLinks/deepLinkPaths';
import { getStateOfLink } from '#/navigation/deepLinks/getLinkedState';
import { getInitialURL, subscribe } from '#/navigation/deepLinks/navigationLinking';
import { navigationRef } from '#/navigation/navigationRef';

function follow(link: string) {
  const state = getStateOfLink(link);
  const action = state && getActionFromState(state, config);
  if (action) navigationRef.dispatch(action);
}

/** Prepares the routes that show after the splash. */
function startWith(link: string) {
  const state = getStateOfLink(link);
  const main = navigationRef.getRootState()?.routes[0];
  if (main?.state) follow(link);
  else if (main && state) {
    const [first, ...others] = state.routes;
    // The first route keeps its key, so the splash stays mounted and its start-up work goes on.
    navigationRef.resetRoot({ ...state, routes: [{ ...first, key: main.key }, ...others] });
  }
}

/** Follows the link in the page's address and the links that the app itself opens. */
export function useBrowserLinks() {
  useEffect(() => {
    void getInitialURL().then((link) => link && startWith(link));
    return subscribe(follow);
  }, []);
}
