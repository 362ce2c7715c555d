import { MemberError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import type { AddressMetadata, AnsweredAddress, MemberAddress } from '#/core/member/memberTypes';
import { isRecord } from '#/core/records/isRecord';
import { validRecords } from '#/core/records/validRecords';

/** The flags of an address. Unreadable metadata only costs these, not the whole address book. */
function readMetadata(json: string | null | undefined): AddressMetadata {
  if (!json) return {};
  try {
    const metadata: unknown = JSON.parse(json);
    if (isRecord(metadata)) return metadata;
    throw new Error('The metadata of an address is no record');
  } catch (error) {
    logError(error, MemberError.GetError);
    return {};
  }
}

/**
 * When the address was saved, as a number to sort by; 0 if unknown. The service writes dates in
 * more than one way.
 */
function creationTime({ createDate }: AnsweredAddress): number {
  const time = Number(createDate ?? 0);
  return Number.isNaN(time) ? Date.parse(String(createDate)) || 0 : time;
}

/** The address book, newest first. */
export function readAddresses(
  answered: readonly AnsweredAddress[] | null | undefined,
): MemberAddress[] {
  return validRecords('addresses', answered, ({ addressId }) => typeof addressId === 'string')
    .sort((one, other) => creationTime(other) - creationTime(one))
    .map((address) => ({ ...address, metadata: readMetadata(address.metadata) }));
}
