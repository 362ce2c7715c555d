type Follow = () => Promise<void>;

const holders = new Set<symbol>();

let waiting: Follow | undefined;

/** Holds back all links until the returned function is called; then only the last one is followed. */
export function pauseLinks(): () => void {
  const holder = Symbol('holder');
  holders.add(holder);
  return function release() {
    holders.delete(holder);
    if (holders.size > 0 || !waiting) return;
    void waiting();
    waiting = undefined;
  };
}

/** Follows a link, or keeps it while links are held back. */
export async function queueLink(follow: Follow): Promise<void> {
  if (holders.size > 0) waiting = follow;
  else await follow();
}
