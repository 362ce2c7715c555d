import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useContext, useEffect, useEffectEvent } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { restartApp } from '#/core/platform/app/restartApp';
import { LoadingWheel } from '#/core/platform/views/LoadingWheel';
import { localizeString } from '#/core/texts/localizeString';
import { delay } from '#/core/time/delay';
import { loadWithRetries } from '#/core/time/loadWithRetries';
import { useGoBack } from '#/navigation/actions/useGoBack';
import { useAlert } from '#/providers/AlertProvider';
import { ErrorBoundary } from '#/providers/ErrorBoundary';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { loadFonts } from '#/ui-kit/theme/bundledFonts';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Load<Loaded> = () => Promise<Loaded>;

/** In ms. Leaves a slow network to the pictures of the first screen. */
const FIRST_PAUSE = 3000;
const PAUSE = 100;

/** In a browser's tab, what isn't there by the next release never comes. */
const loadsAhead: Load<unknown>[] = [loadFonts, () => import('#/core/graphql/realTimeLink')];

const screenOnItsWay = <ScreenOnItsWay />;

/**
 * A screen or dialog whose code loads soon after the start, or at its first opening if that comes
 * before. `fallback` shows until then. If it can't be drawn, the rest of the app stays as it is.
 */
export function lazyScreen<Props extends object>(
  load: Load<ComponentType<Props>>,
  fallback: ReactNode = screenOnItsWay,
) {
  // Without a fallback a press shows nothing while the code loads, so this code loads first.
  if (fallback === null) loadsAhead.unshift(load);
  else loadsAhead.push(load);
  const Screen = lazy(async () => ({ default: await loadWithRetries(load) }));

  let hasTried = false;
  function renderFailure(tryAgain: () => void) {
    if (fallback === null) return <OverlayFailure />;
    if (fallback !== screenOnItsWay) return null;
    function drawAgain() {
      // After a second failure only a restart can help: the app's code may be out of date, or a
      // record on the phone may be broken.
      if (hasTried) restartApp();
      else tryAgain();
      hasTried = true;
    }
    return <ScreenFailure onTryAgain={drawAgain} />;
  }

  return function LazyScreen(props: Props) {
    return (
      <ErrorBoundary renderFailure={renderFailure}>
        <Suspense fallback={fallback}>
          <Screen {...props} />
        </Suspense>
      </ErrorBoundary>
    );
  };
}

/**
 * Loads the screens that aren't open yet, with pauses so that the app stays responsive. Returns a
 * function that stops this.
 */
export function preloadScreens() {
  let hasEnded = false;
  async function loadAll() {
    await delay(FIRST_PAUSE);
    for (const load of loadsAhead) {
      await delay(PAUSE);
      if (hasEnded) return;
      // Tries again once when there is a connection. An opened screen tries for longer.
      await loadWithRetries(load, 2).catch(() => {});
    }
  }
  void loadAll();
  return () => {
    hasEnded = true;
  };
}

function ScreenOnItsWay() {
  const isOffline = useNetworkConnectionContext().checkIfIsConnected() === false;
  return (
    <CenterContainer style={styles.screen}>
      {/* The kit's indicator would load the animation library at every start. */}
      <LoadingWheel color={colors.secondary} />
      {isOffline ? <OfflineNotice /> : null}
    </CenterContainer>
  );
}

/** The screen appears by itself once there is a connection; until then customers can leave. */
const OfflineNotice = () => (
  <View style={styles.notice}>
    <Text textAlign="center">{localizeString('global.noNetworkBody')}</Text>
    <WayBack />
  </View>
);

/** Tells that a screen can't be shown, with a way to try again. */
export function ScreenFailure({ onTryAgain }: { onTryAgain: () => void }) {
  return (
    <CenterContainer style={styles.screen}>
      <View style={styles.notice}>
        <Text type="title" accessibilityRole="header" textAlign="center">
          {localizeString('global.noProductTitle')}
        </Text>
        <Text textAlign="center">{localizeString('global.screenFailed')}</Text>
        <Button text={localizeString('global.tryAgain')} onPress={onTryAgain} />
        <WayBack />
      </View>
    </CenterContainer>
  );
}

/** A back button for screens without a header. */
function WayBack() {
  const { canGoBack } = useNavigation();
  const hasHeader = useContext(HeaderShownContext);
  const goBack = useGoBack();
  if (hasHeader || !canGoBack()) return null;
  return <Button text={localizeString('global.back')} onPress={goBack} />;
}

/** Says that something couldn't open over the screen, and leaves the screen as it is. */
function OverlayFailure() {
  const { displayAlert } = useAlert();
  const tell = useEffectEvent(() =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('global.whoops'),
      message: localizeString('global.screenFailed'),
    }),
  );
  useEffect(() => void tell(), []);
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notice: {
    gap: spacing.large,
    margin: spacing.medium,
    padding: spacing.medium,
    backgroundColor: colors.white,
  },
});
