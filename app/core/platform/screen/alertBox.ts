import { Alert } from 'react-native';

/** The system's own alert, with its default button. */
export function alertBox(title: string, message: string): void {
  Alert.alert(title, message);
}

/** The system's own question, which acts only when it is answered with "OK". */
export function confirmBox(title: string, message: string, onConfirm: () => void): void {
  Alert.alert(title, message, [
    { text: 'Cancel', style: 'cancel' },
    { text: 'OK', onPress: onConfirm },
  ]);
}
