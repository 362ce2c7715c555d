/**
 * The document with its addresses on this machine made whole, so that phones reach them too; also
 * those in texts that are JSON themselves.
 */
export function withOrigin(document: object, origin: string) {
  return JSON.parse(JSON.stringify(document), (_, value) =>
    typeof value === 'string' ? value.replace(/(^|")(?=\/(dev|live)\/)/g, `$1${origin}`) : value,
  );
}
