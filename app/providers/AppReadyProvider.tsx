import { createContext, useContext, useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { trustRecords } from '#/core/persistedStores/suspectRecords';

type AppReadyContextValue = {
  /** The app has finished starting; alerts that must not interrupt the splash wait for it. */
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
