/** An address as the delivery service's look-up gives it, or one made to look like it. */
export type CustomerAddress = {
  id?: string | number;
  /** The line shown in lists. */
  title?: string;
  /** False for a suggestion that still has to be resolved to a full address. */
  accurate?: boolean;
  summaryline?: string;
  locationsummary?: string;
  /** "ADD" marks a suggestion that is a full address. */
  type?: string;
  count?: number;
  error?: { code: string; message: string } | null;
  addressline1?: string;
  addressline2?: string;
  addressline3?: string;
  addressline4?: string;
  alias?: string;
  buildingname?: string;
  county?: string;
  departmentname?: string;
  dependentlocality?: string;
  dependentstreet?: string;
  doubledependentlocality?: string;
  notyetbuilt?: string;
  number?: string;
  organisation?: string;
  postcode?: string;
  posttown?: string;
  premise?: string;
  recodes?: string;
  subbuildingname?: string;
  street?: string;
  latitude?: string | number;
  longitude?: string | number;
};

export type GeoPoint = { latitude: number; longitude: number };
