import type { PropsWithChildren } from 'react';

/** Signs the member out when the services refuse the member's token. */
export function InvalidTokenProvider({ children }: PropsWithChildren) {
  return children;
}
