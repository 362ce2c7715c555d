import { buildSchema, graphql, type GraphQLError, type GraphQLSchema } from 'graphql';
import { accessTokenState, memberOfToken } from './checks';
import { ServiceError, type GraphQLService, type Route, type ServiceRequest } from './service';

export type GraphQLEndpoint = { service: GraphQLService; schema: GraphQLSchema };

export function createEndpoint(service: GraphQLService): GraphQLEndpoint {
  return { service, schema: buildSchema(service.schema) };
}

export function graphQLRoute({ service, schema }: GraphQLEndpoint): Route {
  return {
    method: 'POST',
    path: `/graphql/${service.name}`,
    handle: async (request) => {
      if (!mayUse(service, request)) return { body: { data: null, errors: [unauthorised] } };
      const { query, variables, operationName } = Object(request.body);
      const { data, errors } = await graphql({
        schema,
        source: String(query),
        rootValue: service.resolvers,
        contextValue: request,
        variableValues: variables,
        operationName,
      });
      return { body: { data: data ?? null, ...(errors && { errors: errors.map(describeError) }) } };
    },
  };
}

export const unauthorised = {
  errorType: 'UnauthorizedException',
  message: 'You are not authorized to make this call.',
};

export function mayUse(
  { access }: GraphQLService,
  { headers, world }: Pick<ServiceRequest, 'headers' | 'world'>,
): boolean {
  if (typeof access === 'object') return headers['x-api-key'] === access.apiKey;
  if (memberOfToken(world, headers.authorization)) return true;
  return access === 'guest' && accessTokenState(headers.authorization) === 'valid';
}

function describeError({ message, path, locations, originalError }: GraphQLError) {
  const { errorType, errorInfo } =
    originalError instanceof ServiceError ? originalError : { errorType: 'ServerError' };
  return { errorType, errorInfo, message, path, locations };
}
