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

const { rootStack, tabs: tabsRoute } = ScreenNames;

const getMainRoute = () =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined;

const getBar = () => getMainRoute()?.state?.routes.find(({ name }) => name === tabsRoute)?.state;

/** Whether a tab is there, as far as is known: the bar may not be drawn yet. */
export const hasTab = (name: string) => getBar()?.routeNames?.includes(name) ?? true;

/**
 * Closes whatever covers the tabs and shows one of them, unless the bar doesn't have it; the others go
 * back to their first screens. The tab's stack gets the routes, the last one on top, or by default its
 * first screen.
 */
export function resetTabs(name: TabName, routes?: StackRoute[]) {
  const main = getMainRoute();
  if (!main) return;
  const state = { index: 0, routes: [{ name, state: routes && { routes } }] };

  const bar = getBar();
  if (!bar?.key) {
    const tabs = { routes: [{ name: tabsRoute, state }] };
    // The route keeps its key, as a new one would mount the whole app anew.
    navigationRef.resetRoot({ routes: [{ key: main.key, name: rootStack, state: tabs }] });
    return;
  }

  if (hasTab(name)) navigationRef.dispatch({ ...CommonActions.reset(state), target: bar.key });
  navigationRef.dispatch(
    CommonActions.navigate(rootStack, { screen: tabsRoute, pop: true }, { pop: true }),
  );
}
