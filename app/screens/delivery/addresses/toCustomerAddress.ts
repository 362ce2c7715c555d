import type { MemberAddress } from '#/core/member/memberTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';

/** A saved address as one that was looked up. */
export const toCustomerAddress = (saved: MemberAddress): CustomerAddress => ({
  id: saved.addressId,
  accurate: true,
  title: saved.addressName ?? '',
  summaryline: saved.summaryLine ?? '',
  addressline1: saved.addressLine1 ?? '',
  addressline2: saved.addressLine2 ?? undefined,
  addressline3: saved.addressLine3 ?? undefined,
  addressline4: saved.addressLine4 ?? undefined,
  buildingname: saved.buildingName ?? undefined,
  county: saved.county ?? '',
  departmentname: saved.departmentName ?? undefined,
  dependentlocality: saved.dependentLocality ?? undefined,
  doubledependentlocality: saved.doubleDependentLocality ?? undefined,
  number: saved.number ?? undefined,
  organisation: saved.organisation ?? undefined,
  postcode: saved.postCode ?? '',
  posttown: saved.postTown ?? '',
  premise: saved.premise ?? '',
  subbuildingname: saved.subBuildingName ?? undefined,
  street: saved.street ?? '',
  latitude: saved.latitude ?? undefined,
  longitude: saved.longitude ?? undefined,
});
