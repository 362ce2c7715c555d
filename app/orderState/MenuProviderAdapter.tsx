import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { MenuStateProvider } from '#/orderState/bothMenus/MenuStateProvider';
import { MenuStateRefresher } from '#/orderState/bothMenus/MenuStateRefresher';
import { MenuProvider } from '#/orderState/oneMenu/MenuProvider';
import { MenuRefresher } from '#/orderState/oneMenu/MenuRefresher';
import { RestaurantInForce } from '#/orderState/RestaurantInForce';
import { RestaurantRefresher } from '#/orderState/RestaurantRefresher';
import { DeliveryQuoteRefresher } from '#/restaurants/deliveryQuote/DeliveryQuoteRefresher';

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
