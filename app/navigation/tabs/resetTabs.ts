import { CommonActions } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';

export type StackRoute = { name: ScreenNames; params?: object };

export type TabName =
  | ScreenNames.tabHome
  | ScreenNames.tabOffers
  | ScreenNames.tabOrder
  | ScreenNames.tabRecents
  | ScreenNames.tabMore;

type TabRoute = {
  name: TabName;
  /** The routes that the tab's stack gets, the last one on top; by default its first screen. */
  routes?: StackRoute[];
};

const { rootStack, tabs: tabsRoute } = ScreenNames;

const getMainRoute = () =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined;

const getBar = () => getMainRoute()?.state?.routes.find(({ name }) => name === tabsRoute)?.state;

/** Whether a tab is there, as far as is known: the bar may not be drawn yet. */
export const hasTab = (name: string) => getBar()?.routeNames?.includes(name) ?? true;

/**
 * Closes whatever covers the tabs and shows the first of `tabs`. Tabs that aren't listed go back to
 * their first screen; listed tabs that the bar doesn't have are ignored.
 */
export function resetTabs(tabs: TabRoute[]) {
  const main = getMainRoute();
  if (!main) return;
  const routes = tabs.map((tab) => ({
    name: tab.name,
    state: tab.routes && { routes: tab.routes },
  }));

  const bar = getBar();
  if (!bar?.key) {
    const state = { routes: [{ name: tabsRoute, state: { index: 0, routes } }] };
    // The route keeps its key, as a new one would mount the whole app anew.
    navigationRef.resetRoot({ routes: [{ key: main.key, name: rootStack, state }] });
    return;
  }

  // One route that the bar doesn't have would make the navigator ignore the whole reset.
  const known = routes.filter(({ name }) => bar.routeNames?.includes(name));
  if (known.length > 0) {
    navigationRef.dispatch({
      ...CommonActions.reset({ index: 0, routes: known }),
      target: bar.key,
    });
  }
  navigationRef.dispatch(
    CommonActions.navigate(rootStack, { screen: tabsRoute, pop: true }, { pop: true }),
  );
}
