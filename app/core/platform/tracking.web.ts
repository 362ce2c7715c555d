import type { Tracking } from '#/core/platform/tracking';

export const tracking: Tracking = {
  status: async () => 'unavailable',
  request: async () => 'unavailable',
  advertisingId: () => null,
};
