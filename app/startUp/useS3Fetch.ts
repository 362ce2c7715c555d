import { useEffect, useEffectEvent, useState } from 'react';

import { useAskAgain } from '#/core/device/useAskAgain';
import { isRecord } from '#/core/records/isRecord';
import { numberRequests } from '#/core/time/numberRequests';

type Document = Record<string, unknown>;

const headers = { 'Cache-Control': 'no-cache, no-store, must-revalidate', Pragma: 'no-cache' };

async function fetchDocument(url: string): Promise<Document> {
  const response = await fetch(url, { headers });
  if (!response.ok) throw new Error(`Instead of the document came status ${response.status}`);
  const document: unknown = await response.json();
  if (!isRecord(document)) throw new Error('The document is no record');
  return document;
}

/** Fetches a JSON document; returns the last good answer, and the error if the last attempt failed. */
export function useS3Fetch(url: string | undefined) {
  const [answer, setAnswer] = useState<{ data?: Document; error?: unknown }>({});

  const [beginRequest] = useState(numberRequests);

  async function load() {
    if (!url) return;
    const isNewest = beginRequest();
    await fetchDocument(url).then(
      (data) => isNewest() && setAnswer({ data }),
      (error: unknown) => isNewest() && setAnswer(({ data }) => ({ data, error })),
    );
  }
  const loadNow = useEffectEvent(load);
  useEffect(() => void loadNow(), [url]);
  useAskAgain(answer.error !== undefined, load);

  return answer;
}
