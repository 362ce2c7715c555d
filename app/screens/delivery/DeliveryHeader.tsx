import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { Image } from '#/core/platform/views/Image';
import { NavBackButton } from '#/navigation/header/NavBackButton';

type Props = {
  /** What screen readers call the screen, where others see the sign alone. */
  title: string;
  onBackPress?: () => void;
};

/** The way back, and the sign of the delivery service. */
export function DeliveryHeader({ title, onBackPress }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.back}>
        <NavBackButton canGoBack onPress={onBackPress} />
      </View>
      <View accessible accessibilityRole="header" aria-level={1} accessibilityLabel={title}>
        <Image alt="" source={images.vexaDelivery2x} contentFit="contain" style={styles.logo} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 0 },
  logo: { width: 47, height: 28 },
});
