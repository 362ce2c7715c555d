import type { ErrorLike } from '@apollo/client';
import { useSyncExternalStore } from 'react';
import type { Unsubscribable } from 'rxjs';

import { loadPatiently } from '#/core/utils/loadPatiently';

export type Answer<Data> = { data?: Data; error?: ErrorLike; loading: boolean };

export const noAnswer: Answer<never> = { loading: false };

type Show<Data> = (answer: Partial<Answer<Data>>) => void;
type Send<Data> = (show: Show<Data>) => Unsubscribable;
type Listener = { onChange: () => void; subscription?: Unsubscribable };

export type LiveAnswer<Data> = ReturnType<typeof liveAnswer<Data>>;

/**
 * The latest answer of an operation that goes on for as long as a component listens. `prepare` loads
 * the code for it.
 */
export function liveAnswer<Data>(prepare: () => Promise<Send<Data>>) {
  let latest: Answer<Data> = { loading: true };
  let listener: Listener | undefined;

  const show: Show<Data> = ({ data, error, loading = false }) => {
    latest = { data, error, loading };
    listener?.onChange();
  };

  /** Sends the operation, unless that is done or nobody listens. */
  async function start() {
    const send = await prepare();
    if (listener) listener.subscription ??= send(show);
  }

  function listen(onChange: () => void) {
    const own: Listener = { onChange };
    listener = own;
    loadPatiently(start).catch((error) => show({ data: latest.data, error }));

    return () => {
      own.subscription?.unsubscribe();
      // In development React listens twice: by now the second may be there.
      if (listener === own) listener = undefined;
    };
  }

  return { start, listen, getLatest: () => latest };
}

const listenToNothing = () => () => {};

/** Listens while the component shows, unless it is to skip that. */
export function useLiveAnswer<Data>(
  { listen, getLatest }: LiveAnswer<Data>,
  skip: boolean,
): Answer<Data> {
  const answer = useSyncExternalStore(skip ? listenToNothing : listen, getLatest);
  return skip ? noAnswer : answer;
}
