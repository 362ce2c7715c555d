import { useRef, useState } from 'react';

/** Shows and hides a prompt. The customer's choice takes effect once the prompt has disappeared. */
export function usePrompt() {
  const [isVisible, setVisible] = useState(false);
  const isOpen = useRef(false);
  const sequel = useRef<() => void>(undefined);

  const show = () => {
    isOpen.current = true;
    setVisible(true);
  };

  const hide = (then?: () => void) => {
    // A link may have closed it while the choice was under way.
    if (!isOpen.current) return;
    isOpen.current = false;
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
