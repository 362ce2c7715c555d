import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { PaymentClientProvider } from '#/payments/PaymentClientProvider';

import { syncedConfig } from './syncedConfig';
import type { Sandbox } from '../sandbox/sandbox';

/** A wrapper with the client of a sandbox's payments service, with or without saved cards. */
export function paymentServices({ origin }: Sandbox, hasSavedCards = true) {
  const config = syncedConfig(
    {
      graphql: { paymentsEndpoint: `${origin}/dev/graphql/payments` },
      savedCardsRollout: { percentage: '1' },
    },
    { enableSavedCards: String(hasSavedCards) },
  );

  return function Services({ children }: PropsWithChildren) {
    return (
      <Provider store={store}>
        <ConfigContext value={config}>
          <UserProvider>
            <PaymentClientProvider>{children}</PaymentClientProvider>
          </UserProvider>
        </ConfigContext>
      </Provider>
    );
  };
}
