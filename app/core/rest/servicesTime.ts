/** How far the phone's clock is behind that of the services; less than 0 when it is ahead. */
let lag = 0;

/** Takes the services' time from a "Date" header that has just come. */
export function setServicesTime(date: unknown) {
  const time = Date.parse(String(date));
  if (!Number.isNaN(time)) lag = time - Date.now();
}

/** A time of the phone by the services' clock, as a phone's may be hours off. */
export const toServicesTime = (phoneTime: number) => phoneTime + lag;
