import { useLayoutEffect, useRef } from 'react';

/**
 * Returns a function that reads the latest value. For functions that run after a wait or lie in a
 * route's parameters, as they would otherwise see the value from when they were created.
 */
export function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return () => latest.current;
}
