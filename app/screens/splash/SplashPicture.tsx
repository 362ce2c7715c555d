import { StyleSheet } from 'react-native';

import { Image } from '#/core/platform/Image';
import { images } from '#/core/utils/images';

export function SplashPicture() {
  return <Image alt="" source={images.splashScreen} contentFit="cover" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { flex: 1, width: '100%', marginTop: -60 } });
