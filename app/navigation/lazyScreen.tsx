import { lazy, Suspense } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { delay } from '#/core/utils/delay';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { colors } from '#/ui-kit/theme/theme';

type Load<Loaded> = () => Promise<Loaded>;

const PAUSE = 100;
const RETRY_AFTER = 2000;
/** A minute. Longer than that only a file is missing that an update of the app has replaced. */
const ATTEMPTS = 30;

const loadsAhead: Load<unknown>[] = [];

/** In a browser the code comes over the network, which may be away for a while. */
export async function loadPatiently<Loaded>(
  load: Load<Loaded>,
  attempts = ATTEMPTS,
): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    const isNetworkFailure = error instanceof Error && error.name === 'AsyncRequireError';
    if (!isNetworkFailure || attempts <= 1) throw error;
    await delay(RETRY_AFTER);
    return loadPatiently(load, attempts - 1);
  }
}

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
 * Loads the screens not opened yet, with pauses in which the app answers the customer. Gives what
 * ends it.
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
