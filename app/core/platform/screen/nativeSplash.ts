import * as SplashScreen from 'expo-splash-screen';

// Called on import, as the phone would otherwise hide its splash before the app shows anything.
void SplashScreen.preventAutoHideAsync();

/** Hides the splash that the phone shows while the app loads. */
export function hideNativeSplash() {
  SplashScreen.hide();
}
