type Follow = () => Promise<void>;

const holders = new Set<symbol>();

let waiting: Follow | undefined;

let last = Promise.resolve();

/**
 * Holds back all links until the returned function is called; then only the last one is followed.
 * They aren't even read before, as reading some links already empties the basket.
 */
export function pauseLinks(): () => void {
  const holder = Symbol('holder');
  holders.add(holder);
  return function release() {
    holders.delete(holder);
    if (holders.size > 0 || !waiting) return;
    void queueLink(waiting);
    waiting = undefined;
  };
}

/**
 * Follows a link after all earlier ones have been followed. Otherwise a link that waits for its
 * menu could open over a later link.
 */
export function queueLink(follow: Follow): Promise<void> {
  // The caller handles the failure of its own link; the next link is followed all the same.
  const before = last.catch(() => {});
  last = before.then(async () => {
    if (holders.size > 0) waiting = follow;
    else await follow();
  });
  return last;
}
