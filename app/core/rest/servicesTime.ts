/** Up to this a phone's clock is right: an answer tells the time in whole seconds, and takes a while. */
const TOLERANCE = 60_000;

/** How far the phone's clock is behind that of the services; less than 0 when it is ahead. */
let lag = 0;

/** Takes the services' time from the "Date" header of an answer that has just come. */
export function setServicesTime(date: unknown) {
  const measured = Date.parse(String(date)) - Date.now();
  if (!Number.isNaN(measured)) lag = Math.abs(measured) > TOLERANCE ? measured : 0;
}

/** A time of the phone by the services' clock, as a phone's may be hours off. */
export const toServicesTime = (phoneTime: number) => phoneTime + lag;
