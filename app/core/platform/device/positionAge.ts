const JUST_NOW = 5000;
const A_WHILE = 300_000;

/** How old a known position may be, in milliseconds, to spare the customer the wait for a new one. */
export const getMaximumAge = (enableHighAccuracy: boolean) =>
  enableHighAccuracy ? JUST_NOW : A_WHILE;
