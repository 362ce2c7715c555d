import { useRef, useState } from 'react';

/** Shows and hides a prompt. What the customer chose in it follows once it has left the screen. */
export function usePrompt() {
  const [isVisible, setVisible] = useState(false);
  const sequel = useRef<() => void>(undefined);

  return {
    isVisible,
    show: () => setVisible(true),
    hide(then?: () => void) {
      sequel.current = then;
      setVisible(false);
    },
    onModalHide() {
      const follow = sequel.current;
      sequel.current = undefined;
      follow?.();
    },
  };
}
