import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { NavBackButton } from '#/navigation/header/NavBackButton';

type Props = {
  /** The screen's name for screen readers; others see only the logo of the delivery service. */
  title: string;
  onBackPress?: () => void;
};

/** The back button and the logo of the delivery service. */
export function DeliveryHeader({ title, onBackPress }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.back}>
        <NavBackButton canGoBack onPress={onBackPress} />
      </View>
      <View accessible accessibilityRole="header" aria-level={1} accessibilityLabel={title}>
        <PlatformImage
          alt=""
          source={images.vexaDelivery2x}
          contentFit="contain"
          style={styles.logo}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 0 },
  logo: { width: 47, height: 28 },
});
