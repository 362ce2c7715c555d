import { Alert } from 'react-native';

/** The system's own alert, with its default button. */
export function alertBox(title: string, message: string): void {
  Alert.alert(title, message);
}
