import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { MenuProvider } from '#/menu/MenuProvider';
import { MenuRefresher } from '#/menu/MenuRefresher';
import { MenuStateProvider } from '#/menu/MenuStateProvider';
import { MenuStateRefresher } from '#/menu/MenuStateRefresher';

/**
 * Offers the menu, wherever it is kept. Both ways are on offer all the time and only the refreshing
 * changes with the feature, so that an open checkout survives the sync that turns it on.
 */
export function MenuProviderAdapter({ children }: PropsWithChildren) {
  const { enableMenuStateSaving } = useConfig();
  return (
    <MenuStateProvider>
      <MenuProvider>
        {enableMenuStateSaving ? <MenuStateRefresher /> : <MenuRefresher />}
        {children}
      </MenuProvider>
    </MenuStateProvider>
  );
}
