import type { PropsWithChildren } from 'react';

/** Draws the update view in place of the app while a newer version is required. */
export function UpdateVersion({ children }: PropsWithChildren) {
  return children;
}
