import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A clip that is part of the app: a number on phones, its address in a browser. */
export type Clip = number | string;

export type VideoProps = {
  source: Clip;
  isPaused?: boolean;
  /** Called for each clip when it can be shown. */
  onLoad?: () => void;
  onEnd?: () => void;
  /** Called instead of `onEnd` if a clip can't be played. */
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
    // Without this the phone would stop the customer's music.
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
      // Android's default surface would cover the views on top of the clip.
      surfaceType="textureView"
      style={style}
      testID={testID}
    />
  );
}
