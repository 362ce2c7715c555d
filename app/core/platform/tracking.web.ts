import type { Tracking } from './tracking';

export const tracking: Tracking = {
  status: async () => 'unavailable',
  request: async () => 'unavailable',
  advertisingId: () => null,
};
