import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigProvider } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';

/** What the providers of a member's data need around them: store, remote settings and member. */
export function MemberApp({ children }: PropsWithChildren) {
  return (
    <Provider store={store}>
      <ConfigProvider>
        <UserProvider>{children}</UserProvider>
      </ConfigProvider>
    </Provider>
  );
}
