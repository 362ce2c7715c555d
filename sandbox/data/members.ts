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
  password: string;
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

export function createMembers(): SampleMember[] {
  return [];
}

/** Address books by member id. */
export function createSavedAddresses(): Record<string, SavedAddress[]> {
  return {};
}

/** Saved cards by member id. */
export function createCards(): Record<string, SavedCard[]> {
  return {};
}
