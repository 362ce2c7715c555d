import type { GraphQLService, Route } from './service';
import { assetRoutes } from './services/assets';
import { authTokenRoute } from './services/auth';
import { configRoutes } from './services/config';
import { deliveryService } from './services/delivery';
import { locationService } from './services/location';
import { memberService } from './services/memberGraphql';
import { memberRoutes } from './services/members';
import { menuRoutes } from './services/menus';
import { pageRoutes } from './services/pages';
import { restaurantRoutes } from './services/restaurants';

export const restRoutes: Route[] = [
  authTokenRoute,
  ...configRoutes,
  ...memberRoutes,
  ...restaurantRoutes,
  ...menuRoutes,
  ...assetRoutes,
  ...pageRoutes,
];

export const graphQLServices: GraphQLService[] = [memberService, deliveryService, locationService];
