import { ScreenNames } from '#/core/ScreenNames';
import type { ScreenName } from '#/core/ScreenNames';

import { navigationRef } from './navigationRef';

export type StackRoute = { name: ScreenName; params?: object };

export type TabName = 'TabHome' | 'TabOffers' | 'TabOrder' | 'TabRecents' | 'TabMore';

export type TabRoute = {
  name: TabName;
  /** What the tab's stack then holds, the last one shown; its first screen without it. */
  routes?: StackRoute[];
};

/**
 * Closes whatever covers the tabs and shows the first of the given ones. Tabs that aren't given go
 * back to their first screen; given ones that the bar doesn't have are left out.
 */
export function resetTabs(tabs: TabRoute[]) {
  const main = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined;
  if (!main) return;
  const open = main.state?.routes.find(({ name }) => name === ScreenNames.tabs);

  navigationRef.resetRoot({
    routes: [
      {
        // The same keys, so that the bar and what stands around it stay mounted.
        key: main.key,
        name: ScreenNames.rootStack,
        state: {
          routes: [
            {
              key: open?.key,
              name: ScreenNames.tabs,
              state: {
                index: 0,
                routes: tabs.map(({ name, routes }) => ({ name, state: routes && { routes } })),
              },
            },
          ],
        },
      },
    ],
  });
}
