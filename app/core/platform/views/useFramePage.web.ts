import { useEffect, useEffectEvent, useState } from 'react';

import type { WebViewProps } from '#/core/platform/views/WebView';

type Page = { src: string } | { srcDoc: string; sandbox: string };

/** Gives the page `ReactNativeWebView.postMessage`, as on phones. */
const messenger =
  "<script>window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>";

async function fetchPage(address: string, init: RequestInit): Promise<string> {
  const answer = await fetch(address, init);
  const base = document.createElement('base');
  base.href = answer.url;
  return `<!doctype html>${base.outerHTML}${messenger}${await answer.text()}`;
}

/**
 * What a frame shows for an address. Frames can't send headers, so a page that needs headers is
 * fetched first; the result is undefined until then.
 */
export function useFramePage(
  { uri, headers }: WebViewProps,
  onFail: (error: unknown) => void,
): Page | undefined {
  const [srcDoc, setSrcDoc] = useState<string>();
  const load = useEffectEvent((signal: AbortSignal) => fetchPage(uri ?? '', { headers, signal }));
  const fail = useEffectEvent(onFail);

  // `headers` may be a new record at each drawing, but only new content may load the page again.
  const headerTexts = JSON.stringify(headers);
  useEffect(() => {
    if (!uri || !headerTexts) return;
    const request = new AbortController();
    load(request.signal).then(setSrcDoc, (error: unknown) => request.signal.aborted || fail(error));
    return () => request.abort();
  }, [uri, headerTexts]);

  if (!uri || !headers) return { src: uri || 'about:blank' };
  // The page runs under the app's own address; the sandbox keeps it away from the app's storage.
  return srcDoc === undefined ? undefined : { srcDoc, sandbox: 'allow-scripts' };
}
