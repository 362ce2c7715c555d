import { isRecord } from '#/core/records/isRecord';

/** Lies over a corner of a card's picture. */
export type CardBadge = { text: string; bgcolor?: string };

/** A text of a marketing list, whose entries can hold anything; an empty one counts as none. */
export const toText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** A badge of a marketing list. */
export function toBadge(value: unknown): CardBadge | undefined {
  if (!isRecord(value)) return undefined;
  const text = toText(value.text);
  return text ? { text, bgcolor: toText(value.bgcolor) } : undefined;
}
