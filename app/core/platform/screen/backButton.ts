import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Listens to Android's back button. The newest listener is called first; one that returns true has
 * handled the press, and no other is called. Returns a function that stops this.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Calls back for every press, even a handled one. Returns a function that stops this. */
export function onEveryBackPress(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
