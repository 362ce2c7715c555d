import { useState } from 'react';
import type { PropsWithChildren } from 'react';

import { MenuStateProvider } from '#/orderState/bothMenus/MenuStateProvider';
import { MenuStateRefresher } from '#/orderState/bothMenus/MenuStateRefresher';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { MenuProvider } from '#/orderState/oneMenu/MenuProvider';
import { MenuRefresher } from '#/orderState/oneMenu/MenuRefresher';
import { RestaurantSync } from '#/orderState/RestaurantSync';
import { DeliveryQuoteRefresher } from '#/restaurants/deliveryQuote/DeliveryQuoteRefresher';

/**
 * Offers the menu, wherever it is kept. Both ways are on offer all the time and only the refreshing
 * changes with the feature, so that an open checkout survives the sync that turns it on.
 */
export function MenuProviderAdapter({ children }: PropsWithChildren) {
  const keepsBoth = useKeepsBothMenus();
  const [isSavingAtStart] = useState(keepsBoth);
  const [hasChanged, setHasChanged] = useState(false);
  if (!hasChanged && keepsBoth !== isSavingAtStart) setHasChanged(true);

  return (
    <MenuStateProvider>
      <MenuProvider>
        <RestaurantSync />
        <DeliveryQuoteRefresher />
        {keepsBoth ? <MenuStateRefresher /> : <MenuRefresher isFirst={!hasChanged} />}
        {children}
      </MenuProvider>
    </MenuStateProvider>
  );
}
