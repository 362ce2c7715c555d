const DAY = 24 * 60 * 60 * 1000;

/** The moment this many days from now, in whole seconds; days in the past are negative. */
export function secondsIn(days: number): number {
  return Math.floor((Date.now() + days * DAY) / 1000);
}

export function isoIn(days: number): string {
  return new Date(secondsIn(days) * 1000).toISOString();
}

export const isoInMinutes = (minutes: number) => isoIn(minutes / (24 * 60));
