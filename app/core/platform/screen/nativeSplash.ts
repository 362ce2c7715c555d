import * as SplashScreen from 'expo-splash-screen';

// At once: the phone would hide its launch screen before the app has anything to show.
void SplashScreen.preventAutoHideAsync();

/** Takes away the launch screen that the phone shows while the app loads. */
export function hideNativeSplash() {
  SplashScreen.hide();
}
