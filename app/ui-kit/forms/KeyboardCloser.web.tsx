// Browsers close the keyboard by themselves, and would report a press on a field here, too.
export { View as KeyboardCloser } from 'react-native';
