type Follow = () => Promise<void>;

const holders = new Set<symbol>();

let waiting: Follow | undefined;

/**
 * Has links wait until the returned function is called, unread: some empty the basket before they open
 * anything. Of several, the last one is followed then.
 */
export function holdLinks(): () => void {
  const holder = Symbol('holder');
  holders.add(holder);
  return function release() {
    holders.delete(holder);
    if (holders.size > 0) return;
    void waiting?.();
    waiting = undefined;
  };
}

/** Follows a link now, or when it may. */
export async function followInTurn(follow: Follow) {
  if (holders.size > 0) waiting = follow;
  else await follow();
}
