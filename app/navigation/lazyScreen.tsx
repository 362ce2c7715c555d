import { lazy, Suspense } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { delay } from '#/core/utils/delay';
import { loadPatiently } from '#/core/utils/loadPatiently';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { colors } from '#/ui-kit/theme/theme';

type Load<Loaded> = () => Promise<Loaded>;

const PAUSE = 100;

const loadsAhead: Load<unknown>[] = [];

/**
 * A screen or dialog whose code is loaded when it is first opened, or soon after the start. Until then
 * the fallback shows.
 */
export function lazyScreen<Props extends object>(
  load: Load<ComponentType<Props>>,
  fallback: ReactNode = <ScreenOnItsWay />,
) {
  loadsAhead.push(load);
  const Screen = lazy(async () => ({ default: await loadPatiently(load) }));

  return function LazyScreen(props: Props) {
    return (
      <Suspense fallback={fallback}>
        <Screen {...props} />
      </Suspense>
    );
  };
}

/**
 * Loads the screens not opened yet, with pauses in which the app answers the customer. Returns a
 * function that stops it.
 */
export function loadScreensAhead() {
  let hasEnded = false;
  async function loadAll() {
    for (const load of loadsAhead) {
      await delay(PAUSE);
      if (hasEnded) return;
      // Whoever opens the screen tries again.
      await load().catch(() => {});
    }
  }
  void loadAll();
  return () => {
    hasEnded = true;
  };
}

function ScreenOnItsWay() {
  return (
    <CenterContainer style={styles.screen}>
      {/* Not the kit's, for which every start would load the library of its animations. */}
      <ActivityIndicator size="large" color={colors.secondary} />
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
