import { useEffect, useState } from 'react';

import { isRecord } from '#/core/records/isRecord';

type Document = Record<string, unknown>;

const headers = { 'Cache-Control': 'no-cache, no-store, must-revalidate', Pragma: 'no-cache' };

async function fetchDocument(url: string, signal: AbortSignal): Promise<Document> {
  const response = await fetch(url, { headers, signal });
  if (!response.ok) throw new Error(`Instead of the document came status ${response.status}`);
  const document: unknown = await response.json();
  if (!isRecord(document)) throw new Error('The document is no record');
  return document;
}

/** Fetches a JSON document; returns the last good answer and the last error. */
export function useS3Fetch(url: string | undefined) {
  const [data, setData] = useState<Document>();
  const [error, setError] = useState<unknown>();

  useEffect(() => {
    if (!url) return;
    const request = new AbortController();
    fetchDocument(url, request.signal).then(setData, setError);
    return () => request.abort();
  }, [url]);

  return { data, error };
}
