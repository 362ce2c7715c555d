import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { useGameInviteBanner } from '#/loyalty/useGameInviteBanner';
import type { GameInvitePage } from '#/loyalty/useGameInviteBanner';
import { Skeleton } from '#/ui-kit/components/drawings/Skeleton';
import { Pressable } from '#/ui-kit/components/layout/Pressable';

type Props = { screenName: GameInvitePage };

const defaultAspectRatio = 1.87;

/** Invites the member to the game, or tells how to earn one; empty without a picture for it. */
export function GameInviteBanner({ screenName }: Props) {
  const { image, isPlayable, onPress } = useGameInviteBanner(screenName);
  const [loadedUri, setLoadedUri] = useState<string>();
  if (!image) return null;

  const { uri, aspectRatio = defaultAspectRatio } = image;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString(
        isPlayable ? 'accessibility.playGame' : 'global.showBarcode',
      )}
      onPress={onPress}
      style={{ width: '100%', aspectRatio }}
    >
      {loadedUri === uri ? null : <Skeleton style={StyleSheet.absoluteFill} />}
      <PlatformImage
        alt=""
        source={uri}
        contentFit="cover"
        // Also after a failure: there is nothing more to wait for.
        onLoadEnd={() => setLoadedUri(uri)}
        style={StyleSheet.absoluteFill}
      />
    </Pressable>
  );
}
