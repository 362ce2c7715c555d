import { useState } from 'react';

/** What a modal shows, which stays while the modal is on its way out. */
export function useLastShown<Shown extends object>(current: Shown | null): Shown | null {
  const [last, setLast] = useState(current);
  if (current && current !== last) setLast(current);
  return current ?? last;
}
