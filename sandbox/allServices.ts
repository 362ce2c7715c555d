import type { GraphQLService, Route } from './service';
import { authTokenRoute } from './services/auth';
import { configRoutes } from './services/config';

export const restRoutes: Route[] = [authTokenRoute, ...configRoutes];

export const graphQLServices: GraphQLService[] = [];
