/** A plain view: in a browser the start works without the libraries for gestures and animations. */
export { View as GestureRoot } from 'react-native';
