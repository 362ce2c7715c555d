/** The document with its addresses on this machine made whole, so that phones reach them too. */
export function withOrigin(document: object, origin: string) {
  return JSON.parse(JSON.stringify(document), (_, value) =>
    typeof value === 'string' && value.startsWith('/dev/') ? origin + value : value,
  );
}
