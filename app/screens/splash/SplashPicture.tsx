import { StyleSheet } from 'react-native';

import { images } from '#/core/assets/images';
import { Image } from '#/core/platform/views/Image';

export function SplashPicture() {
  return <Image alt="" source={images.splashScreen} contentFit="cover" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { flex: 1, width: '100%', marginTop: -60 } });
