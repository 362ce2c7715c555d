/** The text in upper case; false without a text. */
export function toUpperCase(text: string): string;
export function toUpperCase(text: string | null | undefined): string | false;
export function toUpperCase(text: string | null | undefined): string | false {
  return text == null ? false : text.toUpperCase();
}

/** The text in lower case; false without a text. */
export function toLowerCase(text: string): string;
export function toLowerCase(text: string | null | undefined): string | false;
export function toLowerCase(text: string | null | undefined): string | false {
  return text == null ? false : text.toLowerCase();
}

/** Turns "Message centre" into "message_centre". */
export function toSnakeCase(text: string): string {
  const words = text.replace(/([\p{Ll}\d])(\p{Lu})/gu, '$1 $2').match(/[\p{L}\d]+/gu) ?? [];
  return words.join('_').toLowerCase();
}
