import { ApolloLink } from '@apollo/client';
import type { ErrorLike } from '@apollo/client';
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { HttpLink } from '@apollo/client/link/http';
import { RetryLink } from '@apollo/client/link/retry';
import { OperationTypeNode } from 'graphql';
import type { GraphQLFormattedError } from 'graphql';
import { defer, mergeMap, tap, timeout } from 'rxjs';

import { EnvUtils } from '#/core/config/EnvUtils';
import { AuthTokenType, getTokenByType } from '#/core/graphql/authTokens';
import type { TokenType } from '#/core/graphql/authTokens';
import type { RealTimeChannel } from '#/core/graphql/realTimeLink';
import { logError } from '#/core/logging/logger';
import { isRefusal } from '#/core/rest/isRefusal';
import { reportRefusedMember, RestClient } from '#/core/rest/RestClient';
import { setServerTime } from '#/core/rest/serverTime';

type Headers = Record<string, string | null>;

/** Adds headers to an operation; headers without a value are left out. */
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

/** Adds an API access token to operations with `attachApiAccessTokenContext`. */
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

const MAX_TRIES = 5;
const LONGEST_WAIT = 60_000;

/**
 * Retries a subscription for ever, as phones drop the connection whenever the app has been in the
 * background for a while.
 */
const defaultPolicy: RetryLink.Options = {
  attempts: (count, { operationType }, error) =>
    !isRefusal(error) && (operationType === OperationTypeNode.SUBSCRIPTION || count < MAX_TRIES),
  delay: { max: LONGEST_WAIT },
};

const TIME_OUT = 30_000;

/**
 * Ends an operation without an answer, as when the phone has lost its network unnoticed. A
 * subscription may wait for ever.
 */
export const timeLimit = new ApolloLink((operation, forward) =>
  operation.operationType === OperationTypeNode.SUBSCRIPTION
    ? forward(operation)
    : forward(operation).pipe(timeout(TIME_OUT)),
);

/** The context of a query that the app repeats by itself. */
export const repeatContext = {
  isRepeat: true,
  // Or whoever asks the same meanwhile would share an answer from before.
  queryDeduplication: false,
};

/**
 * Retries queries and subscriptions, but never a mutation. It may have worked though its answer was
 * lost, and a repeated one could place an order twice. All tries of a query share one time limit, as
 * a customer may wait for it. What the app repeats by itself is one try.
 */
export function getRetryLink(policy = defaultPolicy): ApolloLink {
  return ApolloLink.split(
    ({ operationType, getContext }) =>
      operationType !== OperationTypeNode.MUTATION && getContext().isRepeat !== true,
    ApolloLink.from([timeLimit, new RetryLink(policy)]),
  );
}

type AppSyncError = GraphQLFormattedError & { errorType: string };

export function isAppSyncError(error: GraphQLFormattedError): error is AppSyncError {
  return 'errorType' in error && Boolean(error.errorType);
}

const UNAUTHORIZED = 'UnauthorizedException';

function isUnauthorized(error: ErrorLike): boolean {
  // For status 401 Apollo doesn't parse the answer.
  if (ServerError.is(error)) return error.bodyText.includes(UNAUTHORIZED);
  if (!CombinedGraphQLErrors.is(error)) return false;
  return error.errors.some((each) => isAppSyncError(each) && each.errorType === UNAUTHORIZED);
}

/** Repeats an operation once if a guest's token is refused; a refused member's session is over. */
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

/** Operations are POSTs, which no cache answers, so that the date tells the services' time. */
const clock = new ApolloLink((operation, forward) => {
  const askedAt = Date.now();
  return forward(operation).pipe(
    tap(() => setServerTime(operation.getContext().response?.headers.get('date'), askedAt)),
  );
});

/** Sends operations to the endpoint by HTTP. */
export function getHttpLink(endpoint: string): ApolloLink {
  return ApolloLink.from([timeLimit, clock, new HttpLink({ uri: endpoint })]);
}

/**
 * Sends subscriptions over the real-time channel and everything else by HTTP. The channel's code is
 * large and guests never need it, so it loads after the start, or with the first subscription.
 */
function getRealTimeAndHttpLink(endpoint: string, channel: RealTimeChannel): ApolloLink {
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

/** Like `getRealTimeAndHttpLink`, authorised by a token. */
export function getSubscriptionLinkForTokenAuth(
  endpoint: string,
  tokenType: TokenType,
): ApolloLink {
  const token = async () => (await getTokenByType(tokenType)) ?? '';
  return getRealTimeAndHttpLink(endpoint, {
    url: endpoint,
    region: EnvUtils.getEnvParamOrThrow('region'),
    auth: { type: 'AWS_LAMBDA', token },
  });
}

/** Like `getRealTimeAndHttpLink`, authorised by an API key. */
export function getSubscriptionAndHttpLink({
  uri,
  apiKey,
}: {
  uri: string;
  apiKey: string;
}): ApolloLink {
  return getRealTimeAndHttpLink(uri, {
    url: uri,
    region: '',
    auth: { type: 'API_KEY', apiKey },
  });
}
