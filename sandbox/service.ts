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
  /** `externaluserid` of the member whose permanent token came along; absent for a guest. */
  memberId?: string;
  world: World;
  publish: Publish;
};

/** Sends an event to all subscribers of a GraphQL service's field; returns how many there are. */
export type Publish = (service: string, field: string, event: Record<string, unknown>) => number;

export type ServiceAnswer = {
  status?: number;
  headers?: Record<string, string>;
  /** A record or list is sent as JSON; text or bytes as they are, with the header's type. */
  body?: unknown;
  /** The body in the small form that most browsers take, where it was made before. */
  brotli?: Uint8Array;
};

/**
 * One REST call: `path` counts from "/dev" and may hold ":name" segments, and "*" at its end for
 * all that follows. Where two routes fit, the one with fewer open segments answers.
 */
export type Route = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  handle: (request: ServiceRequest) => ServiceAnswer | Promise<ServiceAnswer>;
};

type Resolver = (args: Record<string, unknown>, request: ServiceRequest) => unknown;

/** A GraphQL service at "/dev/graphql/<name>", its subscriptions at ".../realtime". */
export type GraphQLService = {
  name: string;
  /**
   * What a caller must bring: a member's permanent token, that or an API access token ("guest"),
   * or the service's API key.
   */
  access: 'member' | 'guest' | { apiKey: string };
  /** Schema definition language. */
  schema: string;
  resolvers: Record<string, Resolver>;
  /** Subscription field to whether an event is for the one who asked. */
  subscriptions?: Record<
    string,
    (args: Record<string, unknown>, event: Record<string, unknown>) => boolean
  >;
};

/** The answer of a REST call that is refused; the code is also the key of the customer's text. */
export function refuse(status: number, code: string): ServiceAnswer {
  return { status, body: { message: code } };
}

/** Thrown by a resolver to answer with a GraphQL error of this type. */
export class ServiceError extends Error {
  constructor(
    message: string,
    readonly errorType: string,
    readonly errorInfo?: { errorCode: number },
  ) {
    super(message);
  }
}
