import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether a phone's keyboard is open; undefined until it first opens or closes. */
export function useIsKeyboardOpen() {
  const [isOpen, setIsOpen] = useState<boolean>();

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return isOpen;
}
