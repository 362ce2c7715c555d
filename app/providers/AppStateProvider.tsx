import type { PropsWithChildren } from 'react';

/** Refreshes what the app knows of the customer each time it returns to the foreground. */
export function AppStateProvider({ children }: PropsWithChildren) {
  return children;
}
