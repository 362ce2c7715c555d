import { monitoring } from '#/core/platform/monitoring';

import type { EventTracker } from '../EventTracker';

/** Tells monitoring whose session it watches. */
export class DataDogEventTracker implements EventTracker {
  readonly name = 'datadog';

  async setUser(id: string) {
    if (id) await monitoring.setUser({ id });
  }

  async logout() {
    await monitoring.setUser({});
  }
}
