import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';

/** One address that the look-ups know; `id` is what `retrieveAddress` is asked for. */
export type KnownAddress = CustomerAddress & {
  id: string;
  addressline1: string;
  posttown: string;
  postcode: string;
  summaryline: string;
  latitude: string;
  longitude: string;
};

/** A town or district that a search by name finds. */
export type Place = { placeId: string; description: string; lat: number; lng: number };

type Street = { name: string; town: string; postcode: string; latitude: number; longitude: number };

/** Two near Swansea's restaurants, one near Edinburgh's, one near Dublin's, one near none. */
export function createAddresses(): KnownAddress[] {
  const highStreet = {
    name: 'High Street',
    town: 'Swansea',
    postcode: 'SA1 1AA',
    latitude: 51.6221,
    longitude: -3.9429,
  };
  const orchard = {
    name: 'Orchard Rise',
    town: 'Swansea',
    postcode: 'SA2 0ZZ',
    latitude: 51.6118,
    longitude: -3.9702,
  };
  const salter = {
    name: 'Salter Close',
    town: 'Edinburgh',
    postcode: 'EH6 9ZZ',
    latitude: 55.9741,
    longitude: -3.1745,
  };
  const weaver = {
    name: 'Weaver Lane',
    town: 'Dublin',
    postcode: 'D02 ZZ99',
    latitude: 53.3436,
    longitude: -6.2661,
  };
  const lighthouse = {
    name: 'Lighthouse Road',
    town: 'Penzance',
    postcode: 'TR18 9ZZ',
    latitude: 50.1188,
    longitude: -5.5376,
  };
  return [
    address(highStreet, '12'),
    address(highStreet, '14', 'Flat 2'),
    address(orchard, '3'),
    address(orchard, '5'),
    address(orchard, '7'),
    address(salter, '40'),
    address(salter, '41'),
    address(weaver, '8'),
    address(weaver, '10', 'Apartment 5'),
    address(lighthouse, '1'),
  ];
}

export function createPlaces(): Place[] {
  return [
    place('Swansea', 51.6214, -3.9436),
    place('Cardiff', 51.4816, -3.1791),
    place('Leeds', 53.8008, -1.5491),
    place('Blackpool', 53.8175, -3.0357),
    place('Bristol', 51.4545, -2.5879),
    place('Edinburgh', 55.9533, -3.1883),
    place('Birmingham', 52.4862, -1.8904),
    place('Glasgow', 55.8642, -4.2518),
    place('London', 51.5072, -0.1276),
    place('Brighton', 50.8225, -0.1372),
    place('Dublin', 53.3498, -6.2603, 'Ireland'),
    place('Cork', 51.8985, -8.4756, 'Ireland'),
  ];
}

function address(street: Street, number: string, flat = ''): KnownAddress {
  const { name, town, postcode, latitude, longitude } = street;
  const house = `${number} ${name}`;
  return {
    id: `${postcode}|${flat}${number}`,
    addressline1: flat || house,
    addressline2: flat && house,
    subbuildingname: flat,
    number,
    street: name,
    posttown: town,
    postcode,
    summaryline: [flat, house, town, postcode].filter(Boolean).join(', '),
    latitude: String(latitude),
    longitude: String(longitude),
  };
}

function place(name: string, lat: number, lng: number, country = 'UK'): Place {
  return { placeId: `place-${name.toLowerCase()}`, description: `${name}, ${country}`, lat, lng };
}
