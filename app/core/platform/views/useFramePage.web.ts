import { useEffect, useEffectEvent, useState } from 'react';

import type { WebViewProps } from '#/core/platform/views/WebView';

type Page = { src: string } | { srcDoc: string; sandbox: string };

/** Lets the page speak to the app as it does on phones. */
const messenger =
  "<script>window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>";

async function fetchPage(address: string, init: RequestInit): Promise<string> {
  const answer = await fetch(address, init);
  const base = document.createElement('base');
  base.href = answer.url;
  return `<!doctype html>${base.outerHTML}${messenger}${await answer.text()}`;
}

/**
 * What a frame shows of an address. A frame can't send headers: a page that needs some is fetched first,
 * and is undefined until then.
 */
export function useFramePage(
  { uri, headers }: WebViewProps,
  onFail: (error: unknown) => void,
): Page | undefined {
  const [srcDoc, setSrcDoc] = useState<string>();
  const load = useEffectEvent((signal: AbortSignal) => fetchPage(uri ?? '', { headers, signal }));
  const fail = useEffectEvent(onFail);

  // The record may be new with each drawing, and the page must not be.
  const headerTexts = JSON.stringify(headers);
  useEffect(() => {
    if (!uri || !headerTexts) return;
    const request = new AbortController();
    load(request.signal).then(setSrcDoc, (error: unknown) => request.signal.aborted || fail(error));
    return () => request.abort();
  }, [uri, headerTexts]);

  if (!uri || !headers) return { src: uri || 'about:blank' };
  // The sandbox keeps it from the app's storage, which it shares the address with.
  return srcDoc === undefined ? undefined : { srcDoc, sandbox: 'allow-scripts' };
}
