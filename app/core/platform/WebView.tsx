import { WebView as PlatformWebView } from 'react-native-webview';

export type WebViewProps = {
  /** An empty page without it. */
  uri?: string;
  /** Runs in the pages that come from the same host as `uri`, not in others that are reached there. */
  script?: string;
  /** What a screen reader calls the page. */
  title?: string;
  /** After each page, also one that could not be loaded. */
  onLoadEnd?: () => void;
  onError?: () => void;
  testID?: string;
};

const onHostOf = (uri: string, script: string) =>
  `if (location.host === new URL(${JSON.stringify(uri)}).host) {\n${script}\n}\ntrue;`;

/** No page has anything to tell the app, but iOS runs scripts only where somebody listens. */
const ignoreMessages = () => {};

/** A web page inside the app. */
export function WebView({ uri, script, title, onLoadEnd, onError, testID }: WebViewProps) {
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
      onError={onError}
      accessibilityLabel={title}
      testID={testID}
    />
  );
}
