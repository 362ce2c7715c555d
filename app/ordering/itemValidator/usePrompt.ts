import { useRef, useState } from 'react';

/** Shows and hides a prompt. What the customer chose in it follows once it has left the screen. */
export function usePrompt() {
  const [isVisible, setVisible] = useState(false);
  const sequel = useRef<() => void>(undefined);

  const show = () => setVisible(true);

  const hide = (then?: () => void) => {
    sequel.current = then;
    setVisible(false);
  };

  const onModalHide = () => {
    const follow = sequel.current;
    sequel.current = undefined;
    follow?.();
  };

  return { isVisible, show, hide, onModalHide };
}
