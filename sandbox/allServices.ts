import type { GraphQLService, Route } from './service';
import { assetRoutes } from './services/assets';
import { authTokenRoute } from './services/auth';
import { authorizerService } from './services/authorizer';
import { basketService } from './services/basket';
import { configRoutes } from './services/config';
import { deliveryService } from './services/delivery';
import { discountsService } from './services/discounts';
import { fraudService } from './services/fraud';
import { gameRoutes } from './services/game';
import { gatewayRoutes } from './services/gateway';
import { locationService } from './services/location';
import { mapRoutes } from './services/maps';
import { marketingRoutes } from './services/marketing';
import { memberService } from './services/memberGraphql';
import { memberRoutes } from './services/members';
import { menuRoutes } from './services/menus';
import { orderRoutes } from './services/orders';
import { outsidePageRoutes } from './services/outsidePages';
import { pageRoutes } from './services/pages';
import { paymentsService } from './services/payments';
import { promotionsService } from './services/promotions';
import { restaurantRoutes } from './services/restaurants';
import { signUpRoutes } from './services/signUp';

export const restRoutes: Route[] = [
  authTokenRoute,
  ...configRoutes,
  ...signUpRoutes,
  ...memberRoutes,
  ...restaurantRoutes,
  ...menuRoutes,
  ...orderRoutes,
  ...assetRoutes,
  ...pageRoutes,
  ...outsidePageRoutes,
  ...mapRoutes,
  ...gatewayRoutes,
  ...marketingRoutes,
  ...gameRoutes,
];

export const graphQLServices: GraphQLService[] = [
  memberService,
  authorizerService,
  deliveryService,
  locationService,
  basketService,
  discountsService,
  promotionsService,
  fraudService,
  paymentsService,
];
