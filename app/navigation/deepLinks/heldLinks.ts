type Follow = () => Promise<void>;

const holders = new Set<symbol>();

let waiting: Follow | undefined;

let last = Promise.resolve();

/**
 * Has links wait until the returned function is called, unread: some empty the basket before they open
 * anything. Of several, the last one is followed then.
 */
export function holdLinks(): () => void {
  const holder = Symbol('holder');
  holders.add(holder);
  return function release() {
    holders.delete(holder);
    if (holders.size > 0 || !waiting) return;
    void followInTurn(waiting);
    waiting = undefined;
  };
}

/**
 * Follows a link when it may, and after those before it: one that waits for its menu would else open over
 * a later one.
 */
export function followInTurn(follow: Follow): Promise<void> {
  // Whoever has sent a link hears of its failure, which must not hold up the next.
  const before = last.catch(() => {});
  last = before.then(async () => {
    if (holders.size > 0) waiting = follow;
    else await follow();
  });
  return last;
}
