import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { WebViewProps } from '#/core/platform/WebView';

/** A frame, whose page no script of ours can reach. */
export function WebView({ uri, title, onLoadEnd, onError, testID }: WebViewProps) {
  const [isLoading, setLoading] = useState(true);

  function endLoading() {
    setLoading(false);
    onLoadEnd?.();
    // A frame doesn't tell a page that failed from one that came.
    if (uri && !navigator.onLine) onError?.({ code: 0, description: 'The browser is offline' });
  }

  return (
    <View style={styles.fill} testID={testID}>
      <iframe src={uri || 'about:blank'} title={title} onLoad={endLoading} style={frame} />
      {isLoading ? <ActivityIndicator size="large" style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

const frame = { flex: 1, border: 0 };
