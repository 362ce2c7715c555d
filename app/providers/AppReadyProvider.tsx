import { createContext, useContext, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { keepStorageOnRestart } from '#/core/persistedStores/storageRecovery';

type AppReadyContextValue = {
  /** Whether the splash is over. Alerts that must not interrupt it wait for this. */
  appLoaded: boolean;
  setAppLoaded: () => void;
};

export const AppReadyContext = createContext<AppReadyContextValue>({
  appLoaded: false,
  setAppLoaded() {},
});

export const useAppReadyContext = () => useContext(AppReadyContext);

export function AppReadyProvider({ children }: PropsWithChildren) {
  const [appLoaded, setLoaded] = useState(false);
  const setAppLoaded = () => setLoaded(true);

  useEffect(() => {
    if (appLoaded) keepStorageOnRestart();
  }, [appLoaded]);

  return <AppReadyContext value={{ appLoaded, setAppLoaded }}>{children}</AppReadyContext>;
}
