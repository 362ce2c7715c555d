import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { SplashPicture } from '#/screens/splash/SplashPicture';
import { StartUpModal } from '#/screens/splash/StartUpModal';
import { colors } from '#/ui-kit/theme/theme';

export const SplashScreenTestId = 'SplashScreen:View';

/** What the customer sees while the app starts. */
export function SplashScreen() {
  const { trackScreenView } = useEventTracker();
  const { checkIfIsConnected } = useNetworkConnectionContext();
  const [isDrawn, setDrawn] = useState(false);

  useEffect(() => {
    trackScreenView(ScreenNames.splash);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- one view, even when the trackers change
  }, []);

  useEffect(() => {
    const frame = requestAnimationFrame(() => setDrawn(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  // While the first check lasts nothing is known, and a notice would flash at every start.
  const isOffline = checkIfIsConnected() === false;

  return (
    <View style={styles.screen} testID={SplashScreenTestId}>
      <SplashPicture />
      {isDrawn && isOffline ? (
        <StartUpModal message={localizeString('global.noNetworkBody')} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
});
