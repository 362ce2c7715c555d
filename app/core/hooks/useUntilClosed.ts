import { useEffect, useState } from 'react';

/** In ms. A little longer than modals take to close. */
const CLOSING_TIME = 400;

/**
 * Whether a modal is open or on its way out. Mount it for as long: one that is taken away at once
 * lets the second of two quick taps through to the screen.
 */
export function useUntilClosed(isOpen: boolean): boolean {
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);

  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setIsMounted(false), CLOSING_TIME);
    return () => clearTimeout(timer);
  }, [isOpen]);

  return isMounted;
}
