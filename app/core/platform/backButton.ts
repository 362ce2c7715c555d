import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Listens to Android's back button. The newest listener is asked first, and the first that answers
 * true has handled the press. The result ends the listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Hears of every press, whoever handles it. The result ends the listening. */
export function onEveryBackPress(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
