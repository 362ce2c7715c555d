import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { Config } from '#/core/config/ConfigProvider';
import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { attachUserAuthToken, getHttpLink } from '#/core/graphql/links';
import { FraudDetectionError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import type { UserRecord } from '#/core/member/userSlice';

/** What the fraud detection says of a voucher. */
export const FraudResponse = { ok: 'OK', abuse: 'ABUSE' } as const;

type Device = { deviceId?: string };

type VoucherCheckVariables = {
  externalUserId: string;
  voucherCode: string;
  customer: Record<string, unknown>;
  device: Device;
  depth: number;
  threshold: number;
  /** Seconds. */
  timestamp: number;
};

const sendVoucherCheck: TypedDocumentNode<
  { sendCustomerVoucherCheckEvent?: { recommendation?: string | null } | null },
  VoucherCheckVariables
> = gql`
  mutation sendVoucherCheck(
    $externalUserId: String!
    $voucherCode: String
    $customer: Customer
    $device: Device
    $depth: Int
    $threshold: Int
    $timestamp: Int!
  ) {
    sendCustomerVoucherCheckEvent(
      customerId: $externalUserId
      depth: $depth
      threshold: $threshold
      timestamp: $timestamp
      voucherCode: $voucherCode
      voucherType: GENERAL
      customer: $customer
      device: $device
    ) {
      recommendation
    }
  }
`;

function describeCustomer(user: UserRecord) {
  const { externaluserid, email, firstName, lastName, phone, countrycode__c } = user;
  return {
    customerId: externaluserid,
    email,
    givenName: firstName,
    familyName: lastName,
    ...(phone && { telephone: phone, telephoneCountry: countrycode__c }),
    tags: { verified: true },
  };
}

/** Whether a member may use a voucher; true when the check itself fails. */
export async function getVoucherStatus(
  voucherCode: string,
  user: UserRecord,
  device: Device,
  { threshold, depth, url }: Config['voucherCheck'],
): Promise<boolean> {
  try {
    if (!url) throw new Error('The settings name no service for the check');
    // A check counts as a use, so it is never repeated.
    const { data } = await getGraphQLClient([attachUserAuthToken(), getHttpLink(url)]).mutate({
      mutation: sendVoucherCheck,
      variables: {
        externalUserId: user.externaluserid,
        voucherCode,
        customer: describeCustomer(user),
        device,
        depth,
        threshold,
        timestamp: Math.floor(Date.now() / 1000),
      },
    });
    return data?.sendCustomerVoucherCheckEvent?.recommendation === FraudResponse.ok;
  } catch (error) {
    logError(error, FraudDetectionError.OfferCheckFailed);
    return true;
  }
}

/** The same for several vouchers, all of which must pass. */
export async function getAreOffersVerified(
  voucherCodes: string[],
  ...rest: [UserRecord, Device, Config['voucherCheck']]
): Promise<boolean> {
  const verdicts = await Promise.all(voucherCodes.map((code) => getVoucherStatus(code, ...rest)));
  return verdicts.every(Boolean);
}
