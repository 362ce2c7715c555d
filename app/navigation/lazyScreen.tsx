import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useContext } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { delay } from '#/core/utils/delay';
import { loadPatiently } from '#/core/utils/loadPatiently';
import { useGoBack } from '#/navigation/useGoBack';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { loadFonts } from '#/ui-kit/theme/carriedFonts';
import { colors } from '#/ui-kit/theme/theme';

type Load<Loaded> = () => Promise<Loaded>;

/** In which a slow network brings the pictures of the first screen. */
const FIRST_PAUSE = 3000;
const PAUSE = 100;

const loadsAhead: Load<unknown>[] = [loadFonts];

/**
 * A screen or dialog whose code is loaded when it is first opened, or soon after the start. Until then
 * the fallback shows.
 */
export function lazyScreen<Props extends object>(
  load: Load<ComponentType<Props>>,
  fallback: ReactNode = <ScreenOnItsWay />,
) {
  // Where nothing shows meanwhile, such as for the member's QR code, a press would seem to do nothing.
  if (fallback === null) loadsAhead.unshift(load);
  else loadsAhead.push(load);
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
    await delay(FIRST_PAUSE);
    for (const load of loadsAhead) {
      await delay(PAUSE);
      if (hasEnded) return;
      // A second time once there is a connection. Whoever opens the screen tries for longer.
      await loadPatiently(load, 2).catch(() => {});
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
      {/* Not the kit's, for which every start would load the library of its animations. */}
      <ActivityIndicator size="large" color={colors.secondary} />
      {isOffline ? <OfflineNotice /> : null}
    </CenterContainer>
  );
}

/** The screen comes by itself once there is a connection; who won't wait can leave. */
function OfflineNotice() {
  const { canGoBack } = useNavigation();
  const hasHeader = useContext(HeaderShownContext);
  const goBack = useGoBack();
  return (
    <View style={styles.notice}>
      <Text textAlign="center">{localizeString('global.noNetworkBody')}</Text>
      {hasHeader || !canGoBack() ? null : (
        <Button text={localizeString('global.back')} onPress={goBack} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notice: { gap: 24, margin: 16, padding: 16, backgroundColor: colors.white },
});
