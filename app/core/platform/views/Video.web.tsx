import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { VideoProps } from '#/core/platform/views/Video';

export function Video({
  source,
  isPaused = false,
  onLoad,
  onEnd,
  onError,
  style,
  testID,
}: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);

  const tellRefusal = useEffectEvent(({ name, message }: DOMException) => {
    // An "AbortError" only means that the clip was paused or replaced before it began. A clip that
    // can't be played reports that through the element's own error.
    if (name !== 'AbortError' && !video.current?.error) onError?.(message);
  });

  // Set in an effect, as events before the element is on the page would be lost.
  useLayoutEffect(() => {
    if (video.current) video.current.src = String(source);
  }, [source]);

  useEffect(() => {
    const element = video.current;
    // `play()` would start a finished clip again.
    if (!element || element.ended) return;
    if (isPaused) element.pause();
    else element.play().catch(tellRefusal);
  }, [isPaused, source]);

  return (
    <View style={style} testID={testID}>
      <video
        ref={video}
        muted
        playsInline
        onLoadedData={onLoad}
        onEnded={onEnd}
        onError={({ currentTarget }) => onError?.(currentTarget.error?.message || 'Unknown')}
        style={fill}
      />
    </View>
  );
}

const fill = { width: '100%', height: '100%', objectFit: 'cover' } as const;
