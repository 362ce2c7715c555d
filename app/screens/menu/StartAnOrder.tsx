import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

/** Stands in for the menu until the customer has said where the order comes from or goes to. */
export function StartAnOrder() {
  const { serviceType } = useOrderTypeAdapter();
  const { deliveryAddress, findRestaurant } = useTabOrderNavigate();

  const { picture, reason, button, onPress } = isDelivery(serviceType)
    ? {
        picture: images.deliveryBag3x,
        reason: localizeString('deliveryAddress.startAnOrderDesc'),
        button: localizeString('deliveryAddress.alternateTextInputLabel'),
        onPress: () => deliveryAddress(),
      }
    : {
        picture: images.pickUp3x,
        reason: localizeString('findARestaurant.locationDeniedText'),
        button: localizeString('findRestaurant.heading'),
        onPress: () => findRestaurant(),
      };
  return (
    <View style={styles.content}>
      <PlatformImage alt="" source={picture} contentFit="contain" style={styles.picture} />
      <Text textAlign="center">{reason}</Text>
      <Button text={button} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.medium, padding: spacing.large },
  picture: { width: 120, height: 120 },
});
