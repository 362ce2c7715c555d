import { useEffect, useRef } from 'react';

/**
 * Tells whether this screen is still open. Ask it after a wait, as a late answer must not navigate.
 */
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
