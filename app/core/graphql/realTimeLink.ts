import type { ApolloLink } from '@apollo/client';
import type { AuthOptions } from 'aws-appsync-auth-link';
import { createSubscriptionHandshakeLink } from 'aws-appsync-subscription-link';
import { Buffer } from 'buffer';
import { getRandomValues } from 'expo-crypto';

// The package encodes its credentials with Node's Buffer, which phones and browsers lack, and draws
// its ids with the browsers' random numbers, which phones lack.
globalThis.Buffer ??= Buffer;
if (!('crypto' in globalThis)) Object.assign(globalThis, { crypto: { getRandomValues } });

export type RealTimeChannel = { url: string; region: string; auth: AuthOptions };

/** Serves subscriptions, all over one connection. */
export function createRealTimeLink(channel: RealTimeChannel): ApolloLink {
  return createSubscriptionHandshakeLink(channel);
}
