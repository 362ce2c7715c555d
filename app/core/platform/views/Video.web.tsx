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
    // A clip that was paused or replaced before it began; one that can't be played tells it by itself.
    if (name !== 'AbortError' && !video.current?.error) onError?.(message);
  });

  // Not as a prop: what is told before the element is on the page, such as a failure, is lost.
  useLayoutEffect(() => {
    if (video.current) video.current.src = String(source);
  }, [source]);

  useEffect(() => {
    const element = video.current;
    // One that has ended would begin anew.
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
