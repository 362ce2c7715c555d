import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { WebView } from '#/core/platform/views/WebView';
import type { ScreenNames } from '#/core/ScreenNames';
import { getPageOffset } from '#/navigation/actions/showWebView';
import { ScreenFailure } from '#/navigation/lazyScreen';
import type { ScreenProps } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';

export const testIDs = { WebView: 'WebView:WebViewScreen' } as const;

/** A web page of the chain. */
export function WebViewScreen({ route }: ScreenProps<ScreenNames.webView>) {
  const { uri, title, offset, additionalOffset = 0 } = route.params;
  const { displayNoInternetAlert } = useAlert();
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const isMoved = !isLoading && offset !== false;

  function showFailure() {
    setHasFailed(true);
    displayNoInternetAlert();
  }

  function loadAnew() {
    setHasFailed(false);
    setLoading(true);
  }

  if (hasFailed) return <ScreenFailure onTryAgain={loadAnew} />;
  return (
    <View style={[styles.page, isMoved && { marginTop: -getPageOffset() - additionalOffset }]}>
      <WebView
        uri={uri}
        title={title}
        script={EnvUtils.getEnvParam('webview.javascript') ?? undefined}
        onLoadEnd={() => setLoading(false)}
        onError={showFailure}
        testID={testIDs.WebView}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
