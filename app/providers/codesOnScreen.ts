import { useEffect } from 'react';

const codes = new Set<object>();

/** Whether the customer may be holding a code under a scanner, which nothing should cover. */
export const isCodeOnScreen = () => codes.size > 0;

/** Tells so for as long as a code is shown. */
export function useCodeOnScreen(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    const code = {};
    codes.add(code);
    return () => void codes.delete(code);
  }, [isShown]);
}
