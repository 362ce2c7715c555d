/** In ms. Smaller differences may come from the header's whole seconds and the slow network. */
const TOLERANCE = 60_000;

/**
 * In ms. How far the phone's clock is behind the services' clock; negative if it is ahead, and
 * absent until the first answer.
 */
let lag: number | undefined;

/** Reads the services' time from the "Date" header of an answer that has just arrived. */
export function setServerTime(date: unknown, askedAt = Date.now()) {
  // The phone may have slept with the answer, which then tells an old time.
  if (Date.now() - askedAt > TOLERANCE) return;
  const measured = Date.parse(String(date)) - Date.now();
  if (!Number.isNaN(measured)) lag = Math.abs(measured) > TOLERANCE ? measured : 0;
}

/** Whether the services have answered since the app's start. */
export const isServerTimeKnown = () => lag !== undefined;

/** Converts a time of the phone to the services' clock, as the phone's clock may be hours off. */
export const toServerTime = (phoneTime: number) => phoneTime + (lag ?? 0);
