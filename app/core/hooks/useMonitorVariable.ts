import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls back when the value changes; with `onlyWhenFalse` only when it becomes false. Records are
 * compared by identity.
 */
export function useMonitorVariable<Argument = undefined>(
  value: unknown,
  onlyWhenFalse: boolean,
  callback: (argument?: Argument) => void,
  argument?: Argument,
) {
  const lastValue = useRef(value);
  const tell = useEffectEvent(() => {
    if (!onlyWhenFalse || value === false) callback(argument);
  });

  useEffect(() => {
    if (Object.is(value, lastValue.current)) return;
    lastValue.current = value;
    tell();
  }, [value]);
}
