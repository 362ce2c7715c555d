/** The view around the whole app that gestures need. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
