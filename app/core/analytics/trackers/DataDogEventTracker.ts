import type { EventTracker } from '#/core/analytics/EventTracker';
import { monitoring } from '#/core/platform/sdks/monitoring';

/** Tells monitoring which member the session belongs to. */
export class DataDogEventTracker implements EventTracker {
  readonly name = 'datadog';

  async setUser(id: string) {
    if (id) await monitoring.setUser({ id });
  }

  async logout() {
    await monitoring.setUser({});
  }
}
