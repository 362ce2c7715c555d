import { ApolloLink } from '@apollo/client';
import type { AuthOptions } from 'aws-appsync-auth-link';
import { CONTROL_EVENTS_KEY, createSubscriptionHandshakeLink } from 'aws-appsync-subscription-link';
import { Buffer } from 'buffer';
import { getRandomValues } from 'expo-crypto';
import { delay, filter, ReplaySubject, share } from 'rxjs';

// The package encodes its credentials with Node's Buffer, which phones and browsers lack, and draws
// its ids with the browsers' random numbers, which phones lack.
globalThis.Buffer ??= Buffer;
if (!('crypto' in globalThis)) Object.assign(globalThis, { crypto: { getRandomValues } });

export type RealTimeChannel = { url: string; region: string; auth: AuthOptions };

/**
 * Serves subscriptions, all over one connection. The context's `onResume` is called when one that was
 * cut is back.
 */
export function createRealTimeLink(channel: RealTimeChannel): ApolloLink {
  const link = createSubscriptionHandshakeLink(channel);
  return new ApolloLink((operation, forward) => {
    // One that was cut comes again, though the service may never have confirmed it.
    const { isRepeated, onResume } = operation.getContext();
    operation.setContext({ controlMessages: { [CONTROL_EVENTS_KEY]: true }, isRepeated: true });
    const started = new ReplaySubject<void>(1);
    return link.request(operation, forward).pipe(
      filter(({ extensions }) => {
        const isStart = extensions?.controlMsgType === 'CONNECTED';
        if (isStart) {
          started.next();
          if (isRepeated) onResume?.();
        }
        return !isStart;
      }),
      // The package forgets to end a subscription that is cancelled before the service confirmed it: a
      // member who signs out would still be sent their data. So cancelling waits for that.
      share({ resetOnRefCountZero: () => started.pipe(delay(0)) }),
    );
  });
}
