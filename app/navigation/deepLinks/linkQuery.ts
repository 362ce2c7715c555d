/** A text of a link, decoded where that is possible. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** What stands between a link's first "?" and the next one. */
export const getQuery = (link: string) => link.split('?')[1] ?? '';

/** The decoded values of a query by their keys; fails for one that can't be decoded. */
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

/** The same values, those that are JSON parsed. A long number loses digits by that. */
export function parseQueryString(query: string): Record<string, unknown> {
  // Keys come from outside, and none may reach what every record inherits.
  const values: Record<string, unknown> = Object.create(null);
  for (const [key, text] of getQueryTexts(query)) values[key] = parseValue(text);
  return values;
}
