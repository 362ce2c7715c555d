import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';

/** The logo of the partner that delivers; nothing for one without a logo. */
export function DeliveredByLogo({ deliveryPartner }: { deliveryPartner?: string | null }) {
  switch (deliveryPartner) {
    case 'Deliveroo':
      return (
        <View style={styles.row} testID="deliveredByLogo:Deliveroo">
          <Text type="mediumBold">{localizeString('deliveryAddress.broughtToYouBy')}</Text>
          <PlatformImage
            alt=""
            source={images.deliveroo}
            contentFit="contain"
            style={styles.deliveroo}
          />
        </View>
      );
    case 'Uber':
      return (
        <View style={styles.row} testID="deliveredByLogo:Uber">
          <PlatformImage
            source={images.deliveredByUber}
            contentFit="contain"
            alt="Uber"
            style={styles.uber}
          />
        </View>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 10 },
  deliveroo: { width: 140, height: 30 },
  uber: { width: 130, height: 30 },
});
