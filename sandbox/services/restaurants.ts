import { getDistance } from 'geolib';
import { refuse, type Route } from '../service';
import { findMenu, menuFileName } from './menus';

export const restaurantRoutes: Route[] = [
  {
    method: 'GET',
    path: '/api/v3/restaurants/all',
    handle: ({ world, query }) => ({
      body: query.get('codemarket') === 'UK' ? world.restaurants : [],
    }),
  },
  {
    method: 'GET',
    path: '/api/v3/restaurants/:refid',
    handle: ({ world, params }) => {
      const restaurant = world.restaurants.find(({ refid }) => refid === params.refid);
      return restaurant ? { body: restaurant } : refuse(404, '404.restaurantNotFound');
    },
  },
  {
    method: 'GET',
    path: '/api/v3/restaurants/:refid/menu',
    handle: ({ world, params: { refid }, query, origin }) => {
      const modeType = query.get('modeType') ?? '';
      const menu = findMenu(world, refid, modeType);
      if (!menu) return refuse(404, '404.menuNotFound');
      // The menu host's header knows whole seconds only, and the app compares the two as texts.
      const lastModified = new Date(menu.lastModified).setMilliseconds(0);
      return {
        body: {
          channel: modeType,
          lastModifiedDate: new Date(lastModified).toISOString(),
          menuUrl: `${origin}/dev/menus/${menuFileName(refid, modeType)}`,
        },
      };
    },
  },
  {
    method: 'POST',
    path: '/api/v3/restaurants/geocode',
    handle: ({ world, body }) => {
      const { lat, lng } = Object(body);
      if (typeof lat !== 'number' || typeof lng !== 'number') return refuse(400, '400.badRequest');
      const found = world.restaurants.map(({ refid, geolocation }) => ({
        refid,
        distance: getDistance({ latitude: lat, longitude: lng }, geolocation),
      }));
      return { body: found.sort((a, b) => a.distance - b.distance) };
    },
  },
];
