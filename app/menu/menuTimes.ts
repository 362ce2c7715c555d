/** Whether two texts name the same instant, however each writes it. */
export function dateEqual(a: string, b: string): boolean {
  return new Date(a).getTime() === new Date(b).getTime();
}

/** A time of day as restaurants send it, such as 930, for people to read. */
export function timeFormat(value: number, separator = ':'): string {
  const digits = String(value).padStart(4, '0');
  return `${digits.slice(0, 2)}${separator}${digits.slice(2)}`;
}
