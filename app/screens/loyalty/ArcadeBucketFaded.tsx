import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { useMediaQuery } from '#/core/device/useMediaQuery';
import { PlatformImage } from '#/core/platform/views/PlatformImage';

/** The arcade's bucket, faded into the dark around it. */
export function ArcadeBucketFaded() {
  const { isSmallScreen } = useMediaQuery();
  return (
    <PlatformImage
      alt=""
      source={images.arcadeBucketFaded}
      contentFit="cover"
      style={isSmallScreen ? styles.small : styles.regular}
    />
  );
}

const styles = StyleSheet.create({
  regular: { width: 287, height: 243 },
  // Small enough to leave the invitation below it in sight.
  small: { width: 154, height: 130 },
});
