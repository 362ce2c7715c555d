export const OrderChannel = {
  ClickAndCollect: 'ClickAndCollect',
  Kiosk: 'Kiosk',
  Delivery: 'Delivery',
  POS: 'POS',
  Drivethru: 'Drivethru',
} as const;

type OrderChannelName = keyof typeof OrderChannel;

type AddressText =
  | 'addressName'
  | 'addressLine1'
  | 'addressLine2'
  | 'addressLine3'
  | 'addressLine4'
  | 'buildingName'
  | 'county'
  | 'departmentName'
  | 'dependentLocality'
  | 'dependentStreet'
  | 'doubleDependentLocality'
  | 'number'
  | 'organisation'
  | 'postCode'
  | 'postTown'
  | 'premise'
  | 'recodes'
  | 'subBuildingName'
  | 'street'
  | 'summaryLine'
  | 'latitude'
  | 'longitude';

/** The fields of an address that the member fills in; the member service may omit any of them. */
export type AddressFields = Partial<Record<AddressText, string | null>> &
  Partial<Record<'alias' | 'notYetBuilt', boolean | null>>;

/** Several addresses may carry the same flag. */
export type AddressMetadata = { isDelivery?: boolean; isBilling?: boolean } & Record<
  string,
  unknown
>;

export type NewAddress = AddressFields & { metadata: AddressMetadata };

type SavedAddress = AddressFields & {
  addressId: string;
  createDate?: string | number | null;
};

/** A saved address. */
export type MemberAddress = SavedAddress & { metadata: AddressMetadata };

/** A saved address as the member service sends it, its metadata as JSON text. */
export type AnsweredAddress = SavedAddress & { metadata?: string | null };

export type MemberProfile = {
  createdDate?: string | null;
  updatedDate?: string | null;
  /** An order channel that the member has never used is missing or null. */
  orderChannelHistory?: Partial<Record<OrderChannelName, unknown>> | null;
};
