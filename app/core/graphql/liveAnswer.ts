import type { ErrorLike } from '@apollo/client';
import { useSyncExternalStore } from 'react';
import type { Unsubscribable } from 'rxjs';

import { loadPatiently } from '#/core/utils/loadPatiently';

export type Answer<Data> = { data?: Data; error?: ErrorLike; loading: boolean };

export const noAnswer: Answer<never> = { loading: false };

type Show<Data> = (answer: Partial<Answer<Data>>) => void;

export type LiveAnswer<Data> = {
  listen: (onChange: () => void) => () => void;
  getLatest: () => Answer<Data>;
};

/**
 * The latest answer of an operation that goes on for as long as somebody listens. `prepare` loads what
 * that takes and gives the function that sends it.
 */
export function liveAnswer<Data>(
  prepare: () => Promise<(show: Show<Data>) => Unsubscribable>,
): LiveAnswer<Data> {
  let latest: Answer<Data> = { loading: true };

  function listen(onChange: () => void) {
    let subscription: Unsubscribable | undefined;
    let hasEnded = false;

    const show: Show<Data> = ({ data, error, loading = false }) => {
      if (hasEnded) return;
      latest = { data, error, loading };
      onChange();
    };
    loadPatiently(prepare).then(
      (send) => {
        // React listens twice in development, and the first time must send nothing.
        if (!hasEnded) subscription = send(show);
      },
      (error) => show({ data: latest.data, error }),
    );

    return () => {
      hasEnded = true;
      subscription?.unsubscribe();
    };
  }

  return { listen, getLatest: () => latest };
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
