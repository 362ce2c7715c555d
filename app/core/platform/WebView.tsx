import { WebView as PlatformWebView } from 'react-native-webview';

export type PageFailure = { code: number; description: string };

export type WebViewProps = {
  /** An empty page without it. */
  uri?: string;
  /** Runs in the pages that come from the same host as `uri`, not in others that are reached there. */
  script?: string;
  /** What a screen reader calls the page. */
  title?: string;
  /** After each page, also one that could not be loaded. */
  onLoadEnd?: () => void;
  onError?: (failure: PageFailure) => void;
  /** Lets a finger move the page, not only the list that it stands in. */
  isInScrollView?: boolean;
  testID?: string;
};

const onHostOf = (uri: string, script: string) =>
  `if (location.host === new URL(${JSON.stringify(uri)}).host) {\n${script}\n}\ntrue;`;

/** No page has anything to tell the app, but iOS runs scripts only where somebody listens. */
const ignoreMessages = () => {};

/** A web page inside the app. */
export function WebView({
  uri,
  script,
  title,
  onLoadEnd,
  onError,
  isInScrollView = false,
  testID,
}: WebViewProps) {
  return (
    <PlatformWebView
      source={{ uri: uri || 'about:blank' }}
      injectedJavaScript={uri && script ? onHostOf(uri, script) : undefined}
      onMessage={script ? ignoreMessages : undefined}
      bounces={false}
      overScrollMode="never"
      automaticallyAdjustContentInsets
      startInLoadingState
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
