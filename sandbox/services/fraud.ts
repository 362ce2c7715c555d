import type { GraphQLService } from '../service';

/** Judges how members use their vouchers, and finds nothing amiss. */
export const fraudService: GraphQLService = {
  name: 'fraud',
  access: 'member',
  schema: `
    type Query { ok: Boolean }
    type Mutation {
      sendCustomerVoucherCheckEvent(
        customerId: String! depth: Int threshold: Int timestamp: Int! voucherCode: String
        voucherType: VoucherType customer: Customer device: Device
      ): VoucherCheck
    }
    type VoucherCheck { recommendation: String }
    enum VoucherType { GENERAL }
    input Customer {
      customerId: String email: String givenName: String familyName: String telephone: String
      telephoneCountry: String tags: CustomerTags
    }
    input CustomerTags { verified: Boolean }
    input Device { deviceId: String }
  `,
  resolvers: {
    ok: () => true,
    sendCustomerVoucherCheckEvent: () => ({ recommendation: 'OK' }),
  },
};
