import { useEffect } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { PersistGate } from 'redux-persist/integration/react';

import { useBasketInitialisation } from '#/basket/useBasketInitialisation';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useUsabilla } from '#/core/feedback/useUsabilla';
import { persistor } from '#/core/globalStore/store';
import { onEveryBackPress } from '#/core/platform/screen/backButton';
import { GestureRoot } from '#/core/platform/views/GestureRoot';
import { useAddressOwner } from '#/restaurants/addresses/addressOwner';
import { ApplicationInner } from '#/startUp/ApplicationInner';
import { useAppInit } from '#/startUp/useAppInit';

/** Draws its children only after `useAppInit` has ended. */
export function AppInitGate({ children }: PropsWithChildren) {
  const { initState } = useAppInit();
  return initState === 'Complete' ? children : null;
}

/** The app inside its providers. Draws nothing until the stored state is restored. */
export function App() {
  const { trackEvent } = useEventTracker();
  useUsabilla();
  useBasketInitialisation();
  useAddressOwner();

  useEffect(() => onEveryBackPress(() => trackEvent(events.back_button)), [trackEvent]);

  return (
    <GestureRoot style={styles.root}>
      <PersistGate persistor={persistor}>
        <AppInitGate>
          <ApplicationInner />
        </AppInitGate>
      </PersistGate>
    </GestureRoot>
  );
}

// Has no background, so that the splash stays visible until the app draws its own.
const styles = StyleSheet.create({ root: { flex: 1 } });
