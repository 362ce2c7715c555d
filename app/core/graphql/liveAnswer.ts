import type { ErrorLike } from '@apollo/client';
import { useSyncExternalStore } from 'react';
import type { Unsubscribable } from 'rxjs';

import { loadPatiently } from '#/core/utils/loadPatiently';

export type Answer<Data> = { data?: Data; error?: ErrorLike; loading: boolean };

export const noAnswer: Answer<never> = { loading: false };

type Show<Data> = (answer: Partial<Answer<Data>>) => void;
type Send<Data> = (show: Show<Data>) => Unsubscribable;

type LiveAnswer<Data> = ReturnType<typeof liveAnswer<Data>>;

/**
 * The latest answer of an operation that goes on for as long as a component listens. `prepare` loads
 * the code for it.
 */
export function liveAnswer<Data>(prepare: () => Promise<Send<Data>>) {
  const unanswered: Answer<Data> = { loading: true };
  let latest = unanswered;
  let onChange: (() => void) | undefined;
  let subscription: Unsubscribable | undefined;

  const show: Show<Data> = ({ data, error, loading = false }) => {
    if (!onChange) return;
    latest = { data, error, loading };
    onChange();
  };

  /** Sends the operation, unless that is done or nobody listens. */
  async function start() {
    const send = await prepare();
    if (onChange) subscription ??= send(show);
  }

  function listen(listener: () => void) {
    onChange = listener;
    loadPatiently(start).catch((error) => show({ data: latest.data, error }));

    return () => {
      subscription?.unsubscribe();
      subscription = undefined;
      onChange = undefined;
      // By the next time it may have changed, and an error may be over.
      latest = unanswered;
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
