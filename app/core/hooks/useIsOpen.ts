import { useEffect, useRef } from 'react';

/** Asks whether the customer still waits on this screen: a late answer must not lead anybody anywhere. */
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
