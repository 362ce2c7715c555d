import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

export const RestaurantStatus = { Available: 'available', Unavailable: 'unavailable' } as const;

/** Days as the opening times of the delivery service name them. */
export const Weekday = {
  Friday: 'Friday',
  Monday: 'Monday',
  Saturday: 'Saturday',
  Sunday: 'Sunday',
  Thursday: 'Thursday',
  Tuesday: 'Tuesday',
  Wednesday: 'Wednesday',
} as const;

export const DeliveryPartner = { Deliveroo: 'Deliveroo', Uber: 'Uber' } as const;

export const DeliveryProofType = { Photo: 'Photo' } as const;

/** How far a delivery order has come. */
export const DeliveryOrderStatus = {
  Draft: 'Draft',
  Injected: 'Injected',
  Accepted: 'Accepted',
  RiderAssigned: 'RiderAssigned',
  RiderUnassigned: 'RiderUnassigned',
  Recalled: 'Recalled',
  RiderArrived: 'RiderArrived',
  RiderInTransit: 'RiderInTransit',
  RiderNearby: 'RiderNearby',
  Delivered: 'Delivered',
  Complete: 'Complete',
  Refunded: 'Refunded',
  Failed: 'Failed',
  Cancelled: 'Cancelled',
} as const;

export type RestaurantSearchInput = {
  address?: {
    city?: string;
    countryCode?: string;
    line1?: string;
    line2?: string;
    postcode?: string;
  };
  location?: { lat: number; lon: number };
  /** Names the one restaurant that is meant. */
  refid?: string;
};

/** The restaurants that deliver to an address, each with its quote. */
export const searchRestaurants: TypedDocumentNode<
  { searchRestaurants?: RestaurantRecord[] | null },
  { search: RestaurantSearchInput }
> = gql`
  query searchRestaurants($search: RestaurantSearchInput!) {
    searchRestaurants(search: $search) {
      refid
      deliveryPartner
      storeid
      name
      street
      city
      postalcode
      countryCode
      marketCode
      bagtaxtype
      status
      isClosed
      canCollect
      judopayid
      geolocation {
        latitude
        longitude
      }
      distanceToRestaurant {
        meters
        miles
      }
      openingTimes {
        closeDate
        closeTime
        day
        isClosing
        isClosingSoon
        isClosingVerySoon
        isOpen
        isOpening
        isOpeningSoon
        isOpeningVerySoon
        openDate
        openTime
        type
      }
      deliveryQuote {
        success {
          estimatedDuration {
            begin
            end
          }
          id
          validUntil
          deliveryFee {
            amount
            posItemId
          }
        }
        failure {
          code
          message
        }
      }
      hours {
        type
        groupId
        monday {
          close
          open
        }
        tuesday {
          close
          open
        }
        wednesday {
          close
          open
        }
        thursday {
          close
          open
        }
        friday {
          open
          close
        }
        saturday {
          close
          open
        }
        sunday {
          close
          open
        }
      }
      facilities {
        name
      }
      orderModes {
        serviceType
        modeType
      }
    }
  }
`;

/** Suggestions for a typed text, or what lies under the suggestion that `pathfilter` names. */
export const findDeliveryAddressQuery: TypedDocumentNode<
  { findAddress?: CustomerAddress[] | null },
  { address: string; pathfilter?: string }
> = gql`
  query findAddress($address: String!, $pathfilter: String) {
    findAddress(address: $address, pathfilter: $pathfilter) {
      count
      error {
        code
        message
      }
      id
      summaryline
      locationsummary
      type
    }
  }
`;

/** The full addresses of a suggestion. */
export const retrieveAddress: TypedDocumentNode<
  { retrieveAddress?: CustomerAddress[] | null },
  { id: string; query: string }
> = gql`
  query retrieveAddress($id: String!, $query: String!) {
    retrieveAddress(id: $id, query: $query) {
      addressline1
      addressline2
      addressline3
      addressline4
      alias
      buildingname
      county
      departmentname
      dependentlocality
      dependentstreet
      doubledependentlocality
      notyetbuilt
      number
      organisation
      postcode
      posttown
      premise
      recodes
      subbuildingname
      street
      summaryline
      latitude
      longitude
    }
  }
`;
