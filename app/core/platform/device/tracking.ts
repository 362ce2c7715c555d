import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  isAvailable,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** Whether the app may track the customer. A restricted phone reports "denied", too. */
export type TrackingStatus =
  'notDetermined' | 'restricted' | 'denied' | 'authorised' | 'unavailable';

const statuses: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.UNDETERMINED]: 'notDetermined',
  [PermissionStatus.DENIED]: 'denied',
  [PermissionStatus.GRANTED]: 'authorised',
};

export type Tracking = {
  status: () => Promise<TrackingStatus>;
  /** Shows the system's question. */
  request: () => Promise<TrackingStatus>;
  /** Null if the customer has refused. */
  advertisingId: () => string | null;
};

/** The permission to track customers across apps. Only iOS has it. */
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
