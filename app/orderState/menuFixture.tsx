import { ApolloLink } from '@apollo/client';
import { act, renderHook } from '@testing-library/react-native/pure';
import { useState } from 'react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext, useConfig } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { persistor, store } from '#/core/globalStore/store';
import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useMenuStateContext } from '#/orderState/bothMenus/MenuStateProvider';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { useMenuContext } from '#/orderState/oneMenu/MenuProvider';
import { useOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { VexaDeliveryGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

import { switchApps } from '../../jest/switchApps';

export { persistor };

/** Makes a restaurant the active one of the global store. */
export function choose(refid: string) {
  act(
    () => void store.dispatch(restaurantsSlice.setActiveRestaurant({ refid } as RestaurantRecord)),
  );
}

/** The menu as a screen gets it. */
function useMenu() {
  const { enableMenuStateSaving } = useConfig();
  const withStateSaving = useMenuStateContext();
  const inGlobalStore = useMenuContext();
  const { products } = useV10MenuAdapter();
  const { modeType, serviceType } = useOrderType();
  const [openedAt] = useState(() => performance.now());
  return {
    loadMenu: enableMenuStateSaving ? withStateSaving.loadMenu : inGlobalStore.loadMenu,
    onSale: products.map(({ name }) => name),
    orderType: [modeType, serviceType],
    openedAt,
  };
}

/** Opens a screen within the menu's providers, with a menu for each order mode or only one. */
export function openMenuScreen(isSaving: boolean) {
  let config: Config;
  function setSaving(enableMenuStateSaving: boolean) {
    useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: `${enableMenuStateSaving}` });
    config = { enableMenuStateSaving, hasSyncedOnce: true, menuFetchRetryAttempts: 3 } as Config;
  }
  setSaving(isSaving);

  const leaveAndReturn = switchApps();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={config}>
        <VexaDeliveryGraphQLProvider graphQLClient={getGraphQLClient([ApolloLink.empty()])}>
          <MenuProviderAdapter>{children}</MenuProviderAdapter>
        </VexaDeliveryGraphQLProvider>
      </ConfigContext>
    </Provider>
  );
  const { result, rerender, unmount } = renderHook(useMenu, { wrapper });
  return {
    screen: result,
    close: unmount,
    load: (refid: string) => act(() => result.current.loadMenu('ClickAndCollect', refid)),
    leaveAndReturn,
    switchTo(isNowSaving: boolean) {
      act(() => setSaving(isNowSaving));
      rerender({});
    },
  };
}
