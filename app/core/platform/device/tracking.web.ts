import type { Tracking } from '#/core/platform/device/tracking';

export const tracking: Tracking = {
  status: async () => 'unavailable',
  request: async () => 'unavailable',
  advertisingId: () => null,
};
