import { createContext, useContext, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { trustRecords } from '#/core/persistedStores/suspectRecords';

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
    if (appLoaded) trustRecords();
  }, [appLoaded]);

  return <AppReadyContext value={{ appLoaded, setAppLoaded }}>{children}</AppReadyContext>;
}
