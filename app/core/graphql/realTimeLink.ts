import { ApolloLink } from '@apollo/client';
import type { AuthOptions } from 'aws-appsync-auth-link';
import { CONTROL_EVENTS_KEY, createSubscriptionHandshakeLink } from 'aws-appsync-subscription-link';
import { Buffer } from 'buffer';
import { getRandomValues } from 'expo-crypto';
import { delay, filter, ReplaySubject, share } from 'rxjs';

// The package needs Node's `Buffer`, which phones and browsers lack, and the browsers' `crypto`,
// which phones lack.
globalThis.Buffer ??= Buffer;
if (!('crypto' in globalThis)) Object.assign(globalThis, { crypto: { getRandomValues } });

export type RealTimeChannel = { url: string; region: string; auth: AuthOptions };

/**
 * Runs all subscriptions over one connection. Calls `onStart` of the operation's context when the
 * service has confirmed a subscription, also each time it is back after its connection was cut.
 */
export function createRealTimeLink(channel: RealTimeChannel): ApolloLink {
  const link = createSubscriptionHandshakeLink(channel);
  return new ApolloLink((operation, forward) => {
    const { onStart } = operation.getContext();
    operation.setContext({ controlMessages: { [CONTROL_EVENTS_KEY]: true } });
    const started = new ReplaySubject<void>(1);
    return link.request(operation, forward).pipe(
      filter(({ extensions }) => {
        const isStart = extensions?.controlMsgType === 'CONNECTED';
        if (isStart) {
          started.next();
          onStart?.();
        }
        return !isStart;
      }),
      // Waits for the service's confirmation before cancelling. The package doesn't end a
      // subscription that is cancelled earlier, and a member who signs out would still receive
      // data.
      share({ resetOnRefCountZero: () => started.pipe(delay(0)) }),
    );
  });
}
