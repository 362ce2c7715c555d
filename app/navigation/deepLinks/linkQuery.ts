/** A piece of a link, decoded if that is possible. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The text between a link's first "?" and the next one. */
export const getQuery = (link: string) => link.split('?')[1] ?? '';

/** The decoded values of a query by their keys; throws when one can't be decoded. */
export function getQueryTexts(query: string): Map<string, string> {
  const pieces = query.split('&').filter(Boolean);
  return new Map(
    pieces.map((piece) => {
      const [key, value = ''] = piece.split('=');
      return [key, decodeURIComponent(value)];
    }),
  );
}

function parseValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The values of a query by their keys, parsed where they are JSON. Long numbers lose digits. */
export function parseQueryString(query: string): Record<string, unknown> {
  // Keys come from outside, so the record has no prototype that they could reach.
  const values: Record<string, unknown> = Object.create(null);
  for (const [key, text] of getQueryTexts(query)) values[key] = parseValue(text);
  return values;
}
