import type { AddressFields } from '#/core/member/memberTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';

/** The look-up writes its flags as texts, which the address book refuses. */
const toFlag = (text: string | null | undefined) => (text ? text === 'true' : undefined);

const toText = (value: string | number | null | undefined) =>
  value == null ? undefined : String(value);

/** An address that was looked up, as the address book takes it. */
export const mapPostcoderAddress = (found: CustomerAddress): AddressFields => ({
  addressLine1: found.addressline1,
  addressLine2: found.addressline2,
  addressLine3: found.addressline3,
  addressLine4: found.addressline4,
  alias: toFlag(found.alias),
  buildingName: found.buildingname,
  county: found.county,
  departmentName: found.departmentname,
  dependentLocality: found.dependentlocality,
  dependentStreet: found.dependentstreet,
  doubleDependentLocality: found.doubledependentlocality,
  notYetBuilt: toFlag(found.notyetbuilt),
  number: found.number,
  organisation: found.organisation,
  postCode: found.postcode,
  postTown: found.posttown,
  premise: found.premise,
  recodes: found.recodes,
  subBuildingName: found.subbuildingname,
  street: found.street,
  summaryLine: found.summaryline,
  latitude: toText(found.latitude),
  longitude: toText(found.longitude),
});
