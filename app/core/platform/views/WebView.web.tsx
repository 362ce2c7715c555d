import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingWheel } from '#/core/platform/views/LoadingWheel';
import { useFramePage } from '#/core/platform/views/useFramePage.web';
import type { WebViewProps } from '#/core/platform/views/WebView';

/** Shows the page in a frame. `script` doesn't run there, as browsers isolate frames. */
export function WebView(props: WebViewProps) {
  const { uri, title, loadingView, onMessage, onLoadEnd, onError, testID } = props;
  const [isLoading, setLoading] = useState(true);
  const frame = useRef<HTMLIFrameElement>(null);

  const page = useFramePage(props, (error) => {
    setLoading(false);
    onLoadEnd?.();
    onError?.({ code: 0, description: String(error) });
  });

  const handleMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  function endLoading() {
    setLoading(false);
    onLoadEnd?.();
    // A frame reports a failed page like a loaded one, so only being offline is noticed.
    if (uri && !navigator.onLine) onError?.({ code: 0, description: 'The browser is offline' });
  }

  return (
    <View style={styles.fill} testID={testID}>
      {page && (
        <iframe {...page} ref={frame} title={title} onLoad={endLoading} style={frameStyle} />
      )}
      {isLoading ? (loadingView ?? <LoadingWheel style={StyleSheet.absoluteFill} />) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

const frameStyle = { flex: 1, border: 0 };
