import type { Route } from '../service';
import { withOrigin } from '../withOrigin';

export const configRoutes: Route[] = [
  {
    method: 'GET',
    path: '/api/v1/util/settings',
    handle: ({ world, origin }) => ({ body: withOrigin(world.settings, origin) }),
  },
  {
    method: 'GET',
    path: '/api/v1/util/features',
    handle: ({ world }) => ({ body: world.features }),
  },
  {
    method: 'GET',
    path: '/api/v1/util/translations',
    // The newer table only adds to the first; nothing here differs between them yet.
    handle: ({ world, query }) => ({
      body: query.get('type') === 'mobile_v10' ? {} : world.translations,
    }),
  },
  { method: 'GET', path: '/api/v1/util/upsells', handle: ({ world }) => ({ body: world.upsells }) },
  { method: 'GET', path: '/api/v1/ping', handle: () => ({ body: {} }) },
  {
    method: 'GET',
    path: '/experiments.json',
    handle: ({ world, origin }) => ({ body: withOrigin(world.experiments, origin) }),
  },
];
