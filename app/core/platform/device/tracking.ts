import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  isAvailable,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** What iOS lets the app know of the customer; it tells a restricted phone as "denied". */
export type TrackingStatus =
  'notDetermined' | 'restricted' | 'denied' | 'authorised' | 'unavailable';

const statuses: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.UNDETERMINED]: 'notDetermined',
  [PermissionStatus.DENIED]: 'denied',
  [PermissionStatus.GRANTED]: 'authorised',
};

export type Tracking = {
  status: () => Promise<TrackingStatus>;
  /** Shows the phone's question. */
  request: () => Promise<TrackingStatus>;
  /** Null for a customer who has refused. */
  advertisingId: () => string | null;
};

/** The permission to follow customers across apps. Only iOS asks for it. */
export const tracking: Tracking = {
  async status() {
    if (!isAvailable()) return 'unavailable';
    return statuses[(await getTrackingPermissionsAsync()).status];
  },

  async request() {
    return statuses[(await requestTrackingPermissionsAsync()).status];
  },

  advertisingId: getAdvertisingId,
};
