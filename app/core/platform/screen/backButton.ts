import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Listens to Android's back button. The newest listener is asked first, and the first that answers
 * true has handled the press. Returns a function that stops it.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Calls back for every press, whoever handles it. Returns a function that stops it. */
export function onEveryBackPress(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
