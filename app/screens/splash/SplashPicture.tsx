import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';

export function SplashPicture() {
  return (
    <PlatformImage alt="" source={images.splashScreen} contentFit="cover" style={styles.picture} />
  );
}

const styles = StyleSheet.create({ picture: { flex: 1, width: '100%', marginTop: -60 } });
