import { useEffect, useRef } from 'react';

/** Tells whether the screen is still open. After a wait, only an open screen may navigate. */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current;
}
