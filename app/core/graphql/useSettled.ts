import { useState } from 'react';

/** The same record for as long as it says the same. */
export function useSettled<Value>(value: Value): Value {
  const [settled, setSettled] = useState(value);
  if (JSON.stringify(value) === JSON.stringify(settled)) return settled;
  setSettled(value);
  return value;
}
