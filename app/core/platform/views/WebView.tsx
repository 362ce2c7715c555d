import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import type { WebViewMessageEvent } from 'react-native-webview';

import { logError } from '#/core/logging/logger';
import { links } from '#/core/platform/otherApps/links';

export type PageFailure = { code: number; description: string };

export type WebViewProps = {
  /** Without an address the page is empty. */
  uri?: string;
  /** Sent with the request for the page itself, not with later requests by the page. */
  headers?: Record<string, string>;
  /** Runs in pages from the same host as `uri`, not in pages of other hosts that they link to. */
  script?: string;
  /** The page's name for screen readers. */
  title?: string;
  /** Covers the page while it loads; by default a spinner shows. */
  loadingView?: ReactElement;
  /** Called with the texts that the page sends with `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** Called after each page, even one that failed to load. */
  onLoadEnd?: () => void;
  onError?: (failure: PageFailure) => void;
  /** Lets the customer scroll the page inside a scrolling list. */
  isInScrollView?: boolean;
  testID?: string;
};

const onHostOf = (uri: string, script: string) =>
  `if (location.host === new URL(${JSON.stringify(uri)}).host) {\n${script}\n}\ntrue;`;

/**
 * Whether the view may load an address. Phone numbers and e-mail addresses open in other apps. All
 * other schemes are refused, as a page could otherwise open a link into this app by itself.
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
      // Any address gets to `mayLoad`. The library would pass others on to the phone.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      // Otherwise Android would pass links that open a new window on to the phone.
      setSupportMultipleWindows={false}
      injectedJavaScript={uri && script ? onHostOf(uri, script) : undefined}
      onMessage={
        // iOS runs scripts only if `onMessage` is set.
        script || onMessage
          ? ({ nativeEvent }: WebViewMessageEvent) => onMessage?.(nativeEvent.data)
          : undefined
      }
      bounces={false}
      overScrollMode="never"
      automaticallyAdjustContentInsets
      startInLoadingState
      renderLoading={loadingView && (() => loadingView)}
      // Covers the error page of Android's browser. Whoever shows the page tells of the failure.
      renderError={() => <View style={styles.failed} />}
      onLoadEnd={onLoadEnd}
      onError={({ nativeEvent: { code, description } }) => onError?.({ code, description })}
      nestedScrollEnabled={isInScrollView}
      // Without a hardware layer, Android draws pages in lists incorrectly.
      androidLayerType={isInScrollView ? 'hardware' : 'none'}
      accessibilityLabel={title}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  failed: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
