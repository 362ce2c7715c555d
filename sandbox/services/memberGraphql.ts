import { randomUUID } from 'node:crypto';
import { signedInMember } from '../checks';
import type { SavedAddress } from '../data/members';
import { ServiceError, type GraphQLService, type ServiceRequest } from '../service';

const addressFields = `
  addressName: String addressLine1: String addressLine2: String addressLine3: String
  addressLine4: String alias: Boolean buildingName: String county: String departmentName: String
  dependentLocality: String dependentStreet: String doubleDependentLocality: String
  notYetBuilt: Boolean number: String organisation: String postCode: String postTown: String
  premise: String recodes: String subBuildingName: String street: String summaryLine: String
  latitude: String longitude: String
`;

/** Address book, profile and e-mail look-up of the members. */
export const memberService: GraphQLService = {
  name: 'member',
  access: 'guest',
  schema: `
    scalar AWSJSON
    type Query {
      getAddresses: [Address!]
      emailExists(emailAddress: String!): EmailExists
      getMemberProfile: MemberProfile
    }
    type Mutation {
      saveAddress(input: SaveAddressInput!): Address
      updateAddress(input: UpdateAddressInput!): Address
      deleteAddress(addressId: String!): Address
    }
    type Subscription { memberProfileUpdated(userId: ID!): MemberProfileUpdate }
    type Address { addressId: String! createDate: String ${addressFields} metadata: AWSJSON }
    input SaveAddressInput { ${addressFields} metadata: AWSJSON! }
    input UpdateAddressInput { addressId: String! metadata: AWSJSON! }
    type EmailExists { exists: Boolean! }
    type MemberProfile {
      createdDate: String updatedDate: String orderChannelHistory: OrderChannelHistory
    }
    type OrderChannelHistory {
      ClickAndCollect: Int Kiosk: Int Delivery: Int POS: Int Drivethru: Int
    }
    type MemberProfileUpdate { userId: ID! payload: MemberProfile }
  `,
  resolvers: {
    getAddresses: (_, request) => addressBook(request),
    saveAddress: ({ input }, request) => {
      const address: SavedAddress = {
        ...Object(input),
        addressId: randomUUID(),
        createDate: new Date().toISOString(),
      };
      addressBook(request).push(address);
      return address;
    },
    updateAddress: ({ input }, request) => {
      const { addressId, metadata } = Object(input);
      return Object.assign(findAddress(request, addressId), { metadata });
    },
    deleteAddress: ({ addressId }, request) => {
      const address = findAddress(request, addressId);
      const book = addressBook(request);
      book.splice(book.indexOf(address), 1);
      return address;
    },
    emailExists: ({ emailAddress }, { world }) => ({
      exists: world.members.some(({ user }) => user.email === String(emailAddress).toLowerCase()),
    }),
    getMemberProfile: (_, request) => {
      const id = signedInMember(request);
      return request.world.members.find(({ user }) => user.externaluserid === id)?.profile;
    },
  },
  subscriptions: {
    memberProfileUpdated: ({ userId }, event) => event.userId === userId,
  },
};

function addressBook(request: ServiceRequest): SavedAddress[] {
  return (request.world.savedAddresses[signedInMember(request)] ??= []);
}

function findAddress(request: ServiceRequest, addressId: unknown): SavedAddress {
  const address = addressBook(request).find((each) => each.addressId === addressId);
  if (address) return address;
  throw new ServiceError('There is no such address.', 'NotFoundException');
}
