import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import { OrderChannel } from '#/core/member/memberTypes';
import type { AddressFields, AnsweredAddress, MemberProfile } from '#/core/member/memberTypes';

/** The fields in the member service's own order. */
const addressInput: Record<keyof AddressFields | 'metadata', string> = {
  addressName: 'String',
  addressLine1: 'String',
  addressLine2: 'String',
  addressLine3: 'String',
  addressLine4: 'String',
  alias: 'Boolean',
  buildingName: 'String',
  county: 'String',
  departmentName: 'String',
  dependentLocality: 'String',
  dependentStreet: 'String',
  doubleDependentLocality: 'String',
  notYetBuilt: 'Boolean',
  number: 'String',
  organisation: 'String',
  postCode: 'String',
  postTown: 'String',
  premise: 'String',
  recodes: 'String',
  subBuildingName: 'String',
  street: 'String',
  summaryLine: 'String',
  latitude: 'String',
  longitude: 'String',
  metadata: 'AWSJSON!',
};

const inputNames = Object.keys(addressInput);
const inputVariables = Object.entries(addressInput).map(([name, type]) => `$${name}: ${type}`);
const address = ['addressId', 'createDate', ...inputNames].join(' ');

const channels = Object.keys(OrderChannel).join(' ');
const profile = `createdDate updatedDate orderChannelHistory { ${channels} }`;

export const getAddressesQuery: TypedDocumentNode<{ getAddresses?: AnsweredAddress[] | null }> =
  gql`query getAddresses { getAddresses { ${address} } }`;

export const createAddressMutation: TypedDocumentNode<
  { saveAddress?: AnsweredAddress | null },
  AddressFields & { metadata: string }
> = gql`
  mutation createAddress(${inputVariables.join(', ')}) {
    saveAddress(input: { ${inputNames.map((name) => `${name}: $${name}`).join(', ')} }) {
      ${address}
    }
  }
`;

export const updateAddressMutation: TypedDocumentNode<
  { updateAddress?: AnsweredAddress | null },
  { addressId: string; metadata: string }
> = gql`
  mutation updateAddress($addressId: String!, $metadata: AWSJSON!) {
    updateAddress(input: { addressId: $addressId, metadata: $metadata }) { ${address} }
  }
`;

export const deleteAddressMutation: TypedDocumentNode<
  { deleteAddress?: { addressId: string } | null },
  { addressId: string }
> = gql`
  mutation deleteAddress($addressId: String!) {
    deleteAddress(addressId: $addressId) {
      addressId
    }
  }
`;

export const emailExistsQuery: TypedDocumentNode<
  { emailExists?: { exists: boolean } | null },
  { emailAddress: string }
> = gql`
  query EmailExists($emailAddress: String!) {
    emailExists(emailAddress: $emailAddress) {
      exists
    }
  }
`;

export const getMemberProfileQuery: TypedDocumentNode<{ getMemberProfile?: MemberProfile | null }> =
  gql`
    query getMemberProfile {
      getMemberProfile { ${profile} }
    }
  `;

export const memberProfileUpdatedSubscription: TypedDocumentNode<
  { memberProfileUpdated?: { userId: string; payload?: MemberProfile | null } | null },
  { userId: string }
> = gql`
  subscription MemberProfileUpdated($userId: ID!) {
    memberProfileUpdated(userId: $userId) {
      userId
      payload { ${profile} }
    }
  }
`;
