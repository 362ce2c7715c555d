/** Settles after the given time; without one, on the next turn of the timers. */
export function delay(ms = 0): Promise<void> {
  return new Promise((resolve) => {
    setTimeout(resolve, ms);
  });
}
