import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { NeonPicture } from '#/screens/loyalty/NeonPicture';

type Props = { shouldFlip?: boolean };

/** Arrows of neon that point right, or left when they are flipped. */
export function NeonArrows({ shouldFlip = false }: Props) {
  return (
    <NeonPicture
      off={images.neonArrowsOff}
      on={images.neonArrowsOn}
      style={[styles.arrows, shouldFlip && styles.flipped]}
    />
  );
}

const styles = StyleSheet.create({
  arrows: { width: 55, height: 50 },
  flipped: { transform: [{ scaleX: -1 }] },
});
