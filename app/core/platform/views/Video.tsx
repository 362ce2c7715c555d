import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A clip shipped inside the app: a number on phones, its address in a browser. */
export type Clip = number | string;

export type VideoProps = {
  source: Clip;
  isPaused?: boolean;
  /** Each clip can be shown from then on. */
  onLoad?: () => void;
  onEnd?: () => void;
  /** Called in place of `onEnd` for a clip that doesn't play. */
  onError?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Plays a clip once, without sound or buttons, and stays on its last frame. */
export function Video({
  source,
  isPaused = false,
  onLoad,
  onEnd,
  onError,
  style,
  testID,
}: VideoProps) {
  const player = useVideoPlayer(source, (created) => {
    created.muted = true;
    // Or the phone would stop the customer's music.
    created.audioMixingMode = 'mixWithOthers';
  });
  useEventListener(player, 'sourceLoad', () => onLoad?.());
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') onError?.(error?.message ?? 'Unknown');
  });

  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [isPaused, player]);

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      // Android's other kind covers whatever is laid over it.
      surfaceType="textureView"
      style={style}
      testID={testID}
    />
  );
}
