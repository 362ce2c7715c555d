/** Browsers need none, and so start without the libraries for gestures and animations. */
export { View as GestureRoot } from 'react-native';
