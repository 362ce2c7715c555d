import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { MenuProvider } from '#/menu/loading/MenuProvider';
import { MenuRefresher } from '#/menu/loading/MenuRefresher';
import { MenuStateProvider } from '#/menu/loading/MenuStateProvider';
import { MenuStateRefresher } from '#/menu/loading/MenuStateRefresher';
import { DeliveryQuoteRefresher } from '#/restaurants/deliveryQuote/DeliveryQuoteRefresher';
import { RestaurantInForce } from '#/restaurants/RestaurantInForce';
import { RestaurantRefresher } from '#/restaurants/RestaurantRefresher';

/**
 * Offers the menu, wherever it is kept. Both ways are on offer all the time and only the refreshing
 * changes with the feature, so that an open checkout survives the sync that turns it on.
 */
export function MenuProviderAdapter({ children }: PropsWithChildren) {
  const { enableMenuStateSaving } = useConfig();
  const [isSavingAtStart] = useState(enableMenuStateSaving);
  const [hasChanged, setHasChanged] = useState(false);
  if (!hasChanged && enableMenuStateSaving !== isSavingAtStart) setHasChanged(true);

  return (
    <MenuStateProvider>
      <MenuProvider>
        <RestaurantInForce />
        <RestaurantRefresher />
        <DeliveryQuoteRefresher />
        {enableMenuStateSaving ? <MenuStateRefresher /> : <MenuRefresher isFirst={!hasChanged} />}
        {children}
      </MenuProvider>
    </MenuStateProvider>
  );
}
