import { Alert } from 'react-native';

/** Shows the system's own alert with its default button. */
export function alertBox(title: string, message: string): void {
  Alert.alert(title, message);
}

/** Shows the system's own question, and calls `onConfirm` only after "OK". */
export function confirmBox(title: string, message: string, onConfirm: () => void): void {
  Alert.alert(title, message, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'OK', onPress: onConfirm },
  ]);
}
