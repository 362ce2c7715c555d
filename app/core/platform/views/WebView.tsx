import type { ReactElement } from 'react';
import { WebView as PlatformWebView } from 'react-native-webview';
import type { WebViewMessageEvent } from 'react-native-webview';

import { logError } from '#/core/logging/logger';
import { links } from '#/core/platform/otherApps/links';

export type PageFailure = { code: number; description: string };

export type WebViewProps = {
  /** An empty page without it. */
  uri?: string;
  /** Go along with the request for the page, not with what the page then asks for. */
  headers?: Record<string, string>;
  /** Runs in the pages that come from the same host as `uri`, not in others that are reached there. */
  script?: string;
  /** What a screen reader calls the page. */
  title?: string;
  /** Covers the page while it loads; without it a wheel turns. */
  loadingView?: ReactElement;
  /** What the page says by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** After each page, also one that could not be loaded. */
  onLoadEnd?: () => void;
  onError?: (failure: PageFailure) => void;
  /** Lets a finger move the page, not only the list that it stands in. */
  isInScrollView?: boolean;
  testID?: string;
};

const onHostOf = (uri: string, script: string) =>
  `if (location.host === new URL(${JSON.stringify(uri)}).host) {\n${script}\n}\ntrue;`;

/**
 * Whether the view may load an address. The phone calls and writes to those that a page names; anything
 * else, such as a link into this app, a page could open without the customer.
 */
function mayLoad({ url }: { url: string }): boolean {
  if (/^(tel|mailto):/i.test(url)) links.openURL(url).catch(logError);
  return /^(https?|about):/i.test(url);
}

/** A web page inside the app. */
export function WebView({
  uri,
  headers,
  script,
  title,
  loadingView,
  onMessage,
  onLoadEnd,
  onError,
  isInScrollView = false,
  testID,
}: WebViewProps) {
  return (
    <PlatformWebView
      source={{ uri: uri || 'about:blank', headers }}
      // The library hands what this leaves out to the phone, without asking.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      // Android would ask the phone, too, what opens a new window.
      setSupportMultipleWindows={false}
      injectedJavaScript={uri && script ? onHostOf(uri, script) : undefined}
      onMessage={
        // iOS runs scripts only where somebody listens.
        script || onMessage
          ? ({ nativeEvent }: WebViewMessageEvent) => onMessage?.(nativeEvent.data)
          : undefined
      }
      bounces={false}
      overScrollMode="never"
      automaticallyAdjustContentInsets
      startInLoadingState
      renderLoading={loadingView && (() => loadingView)}
      onLoadEnd={onLoadEnd}
      onError={({ nativeEvent: { code, description } }) => onError?.({ code, description })}
      nestedScrollEnabled={isInScrollView}
      // Android draws pages in lists wrong without a layer of their own.
      androidLayerType={isInScrollView ? 'hardware' : 'none'}
      accessibilityLabel={title}
      testID={testID}
    />
  );
}
