import type { World } from './world';

/** What a service is told of one request; paths and queries are already decoded. */
export type ServiceRequest = {
  method: string;
  path: string;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string | undefined>;
  body: unknown;
  /** Address under which the caller reached this machine, such as "http://localhost:4000". */
  origin: string;
  world: World;
};

export type ServiceAnswer = {
  status?: number;
  headers?: Record<string, string>;
  /** A record or list is sent as JSON; a text or bytes as they are, with the header's content type. */
  body?: unknown;
};

/** One REST call: `path` counts from "/dev" and may hold ":name" segments. */
export type Route = {
  method: 'GET' | 'HEAD' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  handle: (request: ServiceRequest) => ServiceAnswer | Promise<ServiceAnswer>;
};

type Resolver = (args: Record<string, unknown>, request: ServiceRequest) => unknown;

/** A GraphQL service at "/dev/graphql/<name>", its subscriptions at ".../realtime". */
export type GraphQLService = {
  name: string;
  /** Schema definition language. */
  schema: string;
  resolvers: Record<string, Resolver>;
  /** Subscription field to whether an event is for the one who asked. */
  subscriptions?: Record<
    string,
    (args: Record<string, unknown>, event: Record<string, unknown>) => boolean
  >;
};
