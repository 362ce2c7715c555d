import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';

import { syncedConfig } from './syncedConfig';
import type { Sandbox } from '../sandbox/sandbox';

/** A wrapper with the clients of a sandbox's delivery and location services. */
export function deliveryServices({ origin }: Sandbox, features: Record<string, string> = {}) {
  useAppConfigurationStore.getState().updatePartialAppConfig({
    vexaDeliveryService: { endpointUrl: `${origin}/dev/graphql/delivery` },
  });
  const graphql = {
    locationEndpoint: `${origin}/dev/graphql/location`,
    locationApiKey: 'sandbox-location-key',
  };
  const config = syncedConfig({ graphql }, features);

  return function Services({ children }: PropsWithChildren) {
    return (
      <Provider store={store}>
        <ConfigContext value={config}>
          <UserProvider>
            <LocationServiceDefaultGraphQLProvider>
              <VexaDeliveryDefaultGraphQLProvider>{children}</VexaDeliveryDefaultGraphQLProvider>
            </LocationServiceDefaultGraphQLProvider>
          </UserProvider>
        </ConfigContext>
      </Provider>
    );
  };
}
