import { isoIn } from './dates';
import { providerUserId, type Provider } from './people';

/** A member as the member calls answer it. */
export type MemberRecord = {
  externaluserid: string;
  firstName: string;
  lastName: string;
  email: string;
  phone: string | null;
  isPhoneVerified: boolean;
  checkEmail: boolean;
  optIn: boolean;
  OptinNotification_pc: boolean;
  qrCode: string;
  countrycode__c: string;
};

export type OrderChannel = 'ClickAndCollect' | 'Kiosk' | 'Delivery' | 'POS' | 'Drivethru';

export type SampleMember = {
  user: MemberRecord;
  /** Absent for somebody who signs in through a provider only. */
  password?: string;
  /** The member's ids at the sign-in providers. */
  identities: Partial<Record<Provider, string>>;
  /** Both go out as headers of a sign-in; the permanent one authorises the member's calls. */
  token: string;
  permanentToken: string;
  profile: {
    createdDate: string;
    updatedDate: string;
    orderChannelHistory: Record<OrderChannel, number>;
  };
};

/** One entry of a member's address book, as the member service keeps it. */
export type SavedAddress = {
  addressId: string;
  createDate: string;
  addressName: string;
  addressLine1: string;
  addressLine2: string;
  addressLine3: string;
  addressLine4: string;
  alias: boolean;
  buildingName: string;
  county: string;
  departmentName: string;
  dependentLocality: string;
  dependentStreet: string;
  doubleDependentLocality: string;
  notYetBuilt: boolean;
  number: string;
  organisation: string;
  postCode: string;
  postTown: string;
  premise: string;
  recodes: string;
  subBuildingName: string;
  street: string;
  summaryLine: string;
  latitude: string;
  longitude: string;
  /** JSON text with the flags `isDelivery` and `isBilling`. */
  metadata: string;
};

export type SavedCard = {
  id: string;
  cardToken: string;
  bank: string;
  cardScheme: 'Mastercard' | 'Visa';
  cardLastFour: string;
  /** Month then year: MMYY. */
  endDate: string;
  billingAddress: { address1: string; address2: string; town: string; postCode: string };
};

/**
 * Robin has everything, Orla lives in Ireland, Sam has not confirmed the e-mail address yet, Fay
 * and Ian have no password, and Pat has orders in every state.
 */
export function createMembers(): SampleMember[] {
  return [
    createMember('M1001', 'Robin', 'Ashdown', 'member@example.test', undefined, {
      identities: {
        facebook: providerUserId('facebook', 'robin'),
        apple: providerUserId('apple', 'robin'),
      },
    }),
    createMember('M1002', 'Orla', 'Kilbride', 'orla@example.test', {
      phone: '+353850000123',
      countrycode__c: 'IE',
    }),
    createMember('M1003', 'Sam', 'Penrose', 'new@example.test', {
      phone: null,
      isPhoneVerified: false,
      checkEmail: false,
    }),
    createMember('M1004', 'Fay', 'Lowe', 'fay@example.test', undefined, {
      password: undefined,
      identities: { facebook: 'facebook-fay' },
    }),
    createMember('M1005', 'Ian', 'Hart', 'ian@example.test', undefined, {
      password: undefined,
      identities: { apple: 'apple-ian' },
    }),
    createMember('M1006', 'Pat', 'Hollis', 'orders@example.test'),
  ];
}

/** Address books by member id. */
export function createSavedAddresses(): Record<string, SavedAddress[]> {
  const home = {
    addressName: 'Home',
    number: '12',
    street: 'High Street',
    postTown: 'Swansea',
    postCode: 'SA1 1AA',
    latitude: '51.6221',
    longitude: '-3.9429',
  };
  const work = {
    addressName: 'Work',
    number: '5',
    street: 'Orchard Rise',
    postTown: 'Swansea',
    postCode: 'SA2 0ZZ',
    latitude: '51.6118',
    longitude: '-3.9702',
  };
  // Saved without being located.
  const dublin = {
    addressName: 'Home',
    number: '8',
    street: 'Weaver Lane',
    postTown: 'Dublin',
    postCode: 'D02 ZZ99',
    latitude: '0',
    longitude: '0',
  };
  return {
    M1001: [
      savedAddress('A1', -90, home, { isDelivery: true, isBilling: true }),
      savedAddress('A2', -30, work, { isDelivery: false, isBilling: false }),
    ],
    M1002: [savedAddress('A3', -10, dublin, { isDelivery: true, isBilling: false })],
  };
}

/** Saved cards by member id; the last one has expired. */
export function createCards(): Record<string, SavedCard[]> {
  const billingAddress = {
    address1: '12 High Street',
    address2: '',
    town: 'Swansea',
    postCode: 'SA1 1AA',
  };
  const card = { bank: 'Sandbox Bank', billingAddress };
  return {
    M1001: [
      {
        ...card,
        id: 'C1',
        cardToken: 'card-token-1',
        cardScheme: 'Visa',
        cardLastFour: '4242',
        endDate: '1130',
      },
      {
        ...card,
        id: 'C2',
        cardToken: 'card-token-2',
        cardScheme: 'Mastercard',
        cardLastFour: '5100',
        endDate: '0324',
      },
    ],
  };
}

export function createMember(
  id: string,
  firstName: string,
  lastName: string,
  email: string,
  details: Partial<MemberRecord> = {},
  access: Partial<SampleMember> = {},
): SampleMember {
  return {
    user: {
      externaluserid: id,
      firstName,
      lastName,
      email,
      phone: '+447700900123',
      isPhoneVerified: true,
      checkEmail: true,
      optIn: true,
      OptinNotification_pc: false,
      qrCode: `VEXA-${id}`,
      countrycode__c: 'GB',
      ...details,
    },
    password: 'Sandbox-1',
    identities: {},
    token: `token-${id}`,
    permanentToken: `permanent-token-${id}`,
    profile: {
      createdDate: isoIn(-400),
      updatedDate: isoIn(-4),
      orderChannelHistory: { ClickAndCollect: 2, Kiosk: 0, Delivery: 1, POS: 3, Drivethru: 0 },
    },
    ...access,
  };
}

type AddressParts = Pick<
  SavedAddress,
  'addressName' | 'number' | 'street' | 'postTown' | 'postCode' | 'latitude' | 'longitude'
>;

function savedAddress(
  addressId: string,
  createdInDays: number,
  parts: AddressParts,
  uses: { isDelivery: boolean; isBilling: boolean },
): SavedAddress {
  const { number, street, postTown, postCode } = parts;
  return {
    addressId,
    createDate: isoIn(createdInDays),
    addressLine1: `${number} ${street}`,
    addressLine2: '',
    addressLine3: '',
    addressLine4: '',
    alias: false,
    buildingName: '',
    county: '',
    departmentName: '',
    dependentLocality: '',
    dependentStreet: '',
    doubleDependentLocality: '',
    notYetBuilt: false,
    organisation: '',
    premise: '',
    recodes: '',
    subBuildingName: '',
    summaryLine: `${number} ${street}, ${postTown}, ${postCode}`,
    ...parts,
    metadata: JSON.stringify(uses),
  };
}
