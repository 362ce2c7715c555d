import { useLayoutEffect, useRef } from 'react';

/**
 * Reads a value as it was last drawn. For functions that go on after a wait, or are kept in a route's
 * parameters, and would otherwise see what was true when they were made.
 */
export function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return () => latest.current;
}
