import { ApolloLink } from '@apollo/client';
import type { ErrorLike } from '@apollo/client';
import { CombinedGraphQLErrors, ServerError, ServerParseError } from '@apollo/client/errors';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { HttpLink } from '@apollo/client/link/http';
import { RetryLink } from '@apollo/client/link/retry';
import { OperationTypeNode } from 'graphql';
import type { GraphQLFormattedError } from 'graphql';
import { defer, mergeMap, throwError, timeout } from 'rxjs';

import { EnvUtils } from '#/core/config/EnvUtils';
import { AuthTokenType, getTokenByType } from '#/core/graphql/authTokens';
import type { TokenType } from '#/core/graphql/authTokens';
import type { RealTimeChannel } from '#/core/graphql/realTimeLink';
import { logError } from '#/core/logging/logger';
import { isRecord } from '#/core/records/isRecord';
import { reportRefusedMember, RestClient } from '#/core/rest/RestClient';

type Headers = Record<string, string | null>;

/** Adds headers to those that an operation has; one without a value is left out. */
function headersLink(getHeaders: () => Headers | Promise<Headers>): ApolloLink {
  return new SetContextLink(async ({ headers }) => {
    const added = Object.entries(await getHeaders()).filter(([, value]) => value !== null);
    return { headers: { ...headers, ...Object.fromEntries(added) } };
  });
}

export function getAuthLink(apiKey: string): ApolloLink {
  return headersLink(() => ({ 'x-api-key': apiKey }));
}

export function attachAuthTokenByType(type: TokenType): ApolloLink {
  return headersLink(async () => ({ authorization: await getTokenByType(type) }));
}

export function attachUserAuthToken(): ApolloLink {
  return attachAuthTokenByType(AuthTokenType.User);
}

export function attachExternalUserId(memberId: string): ApolloLink {
  return headersLink(() => ({ 'x-external-id': memberId }));
}

export function attachApiHeaders(countryCode: string): ApolloLink {
  return headersLink(async () => ({
    'x-auth': await RestClient.fetchNewAccessToken(),
    'x-codemarket': EnvUtils.getEnvParamOrThrow('marketCode'),
    'x-countrycode': countryCode,
  }));
}

/** Serves the operations with `attachApiAccessTokenContext`. */
export function attachApiAccessTokenLink(): ApolloLink {
  return new SetContextLink(async ({ headers, attachApiAccessToken }) => {
    if (attachApiAccessToken !== true) return {};
    try {
      return { headers: { ...headers, authorization: await RestClient.fetchNewAccessToken() } };
    } catch (error) {
      logError(error);
      throw new Error('Could not fetch access token for request');
    }
  });
}

function statusOf(error: ErrorLike): number | undefined {
  if (ServerError.is(error) || ServerParseError.is(error)) return error.statusCode;
  // The request of an access token that a later link needs.
  const { status } = isRecord(error) && isRecord(error.response) ? error.response : {};
  return typeof status === 'number' ? status : undefined;
}

function isRefusal(error: ErrorLike): boolean {
  const status = statusOf(error) ?? 0;
  return status >= 400 && status < 500;
}

const MAX_TRIES = 5;
const LONGEST_WAIT = 60_000;

/**
 * Subscriptions never give up, as phones drop their connection whenever the app has been in the
 * background for a while.
 */
const defaultPolicy: RetryLink.Options = {
  attempts: (count, { operationType }, error) =>
    !isRefusal(error) && (operationType === OperationTypeNode.SUBSCRIPTION || count < MAX_TRIES),
  delay: { max: LONGEST_WAIT },
};

/**
 * Repeats only what reads, whatever the policy. A mutation whose answer was lost may have done its
 * work, and sent once more it could place an order twice.
 */
export function getRetryLink(policy = defaultPolicy): ApolloLink {
  return ApolloLink.split(
    ({ operationType }) => operationType !== OperationTypeNode.MUTATION,
    new RetryLink(policy),
  );
}

type AppSyncError = GraphQLFormattedError & { errorType: string };

export function isAppSyncError(error: GraphQLFormattedError): error is AppSyncError {
  return 'errorType' in error && Boolean(error.errorType);
}

const UNAUTHORIZED = 'UnauthorizedException';

function isUnauthorized(error: ErrorLike): boolean {
  // With status 401 the client leaves the answer unread.
  if (ServerError.is(error)) return error.bodyText.includes(UNAUTHORIZED);
  if (!CombinedGraphQLErrors.is(error)) return false;
  return error.errors.some((each) => isAppSyncError(each) && each.errorType === UNAUTHORIZED);
}

/**
 * Sends an operation once more when a guest is refused; that second answer stands. A member who is
 * refused has no session any more.
 */
export function authError(isSignedIn: boolean): ApolloLink {
  const endSession = new ErrorLink(({ error, operation }) => {
    const { headers } = operation.getContext();
    if (isUnauthorized(error)) reportRefusedMember(headers?.authorization).catch(logError);
  });
  const askAgain = new ErrorLink(({ error, operation, forward }) =>
    !isSignedIn && isUnauthorized(error) ? forward(operation) : undefined,
  );
  return endSession.concat(askAgain);
}

/** Endpoints come with the remote settings, so there may be none yet. */
export type Endpoint = string | undefined;

const TIME_OUT = 30_000;

/** Ends a request that is never answered, as when a phone has lost its network without noticing. */
const timeLimit = new ApolloLink((operation, forward) =>
  forward(operation).pipe(timeout(TIME_OUT)),
);

/** Posts operations to the endpoint. Without one they fail, as they must not go anywhere else. */
export function getHttpLink(endpoint: Endpoint): ApolloLink {
  if (endpoint) return timeLimit.concat(new HttpLink({ uri: endpoint }));
  return new ApolloLink(() => throwError(() => new Error('The service has no endpoint yet')));
}

/**
 * Subscriptions over the real-time channel, all else by HTTP. The channel's code comes with the first
 * subscription, as it is large and a guest never needs it.
 */
function getRealTimeAndHttpLink(endpoint: Endpoint, channel: RealTimeChannel): ApolloLink {
  let realTimeLink: ApolloLink | undefined;
  async function openRealTimeLink() {
    const { createRealTimeLink } = await import('#/core/graphql/realTimeLink');
    return (realTimeLink ??= createRealTimeLink(channel));
  }
  return ApolloLink.split(
    ({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION,
    new ApolloLink((operation, forward) =>
      defer(openRealTimeLink).pipe(mergeMap((link) => link.request(operation, forward))),
    ),
    getHttpLink(endpoint),
  );
}

/** Both, authorised by a token. */
export function getSubscriptionLinkForTokenAuth(
  endpoint: Endpoint,
  tokenType: TokenType,
): ApolloLink {
  const token = async () => (await getTokenByType(tokenType)) ?? '';
  return getRealTimeAndHttpLink(endpoint, {
    url: endpoint ?? '',
    region: EnvUtils.getEnvParamOrThrow('region'),
    auth: { type: 'AWS_LAMBDA', token },
  });
}

/** The same for a service that goes by an API key. */
export function getSubscriptionAndHttpLink({
  uri,
  apiKey,
}: {
  uri: Endpoint;
  apiKey: string;
}): ApolloLink {
  return getRealTimeAndHttpLink(uri, {
    url: uri ?? '',
    region: '',
    auth: { type: 'API_KEY', apiKey },
  });
}
