/** Letters and digits only, to compare what people type, such as postcodes without a space. */
export function plainText(text: unknown): string {
  return String(text)
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '');
}

/** Whether a text holds what somebody typed. */
export function holdsTyped(text: string, typed: unknown): boolean {
  return plainText(text).includes(plainText(typed));
}
