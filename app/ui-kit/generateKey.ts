import { sha1Hex } from '#/core/platform/ciphers/digests';

const digestLength = 40;

type Identified = { refid?: Id; objectKey?: Id; posItemId?: Id };
type Id = string | number | null;

/** A stable key for a list: a short text, the id of a restaurant or product, else a digest. */
export function generateKey(value: string | number | Identified | null | undefined) {
  if (typeof value === 'string') return value.length <= digestLength ? value : sha1Hex(value);
  if (typeof value === 'number') return sha1Hex(String(value));
  return (
    value?.refid || value?.objectKey || value?.posItemId || sha1Hex(JSON.stringify(value) ?? '')
  );
}
