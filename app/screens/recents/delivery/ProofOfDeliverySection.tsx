import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { ImagePopOut } from '#/screens/recents/delivery/ImagePopOut';
import { Text } from '#/ui-kit/components/texts/Text';
import { scale } from '#/ui-kit/theme/scale';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { imageURL: string; testID?: string };

/** The picture that the rider took at the door. */
export function ProofOfDeliverySection({ imageURL, testID }: Props) {
  return (
    <View style={styles.section} testID={testID}>
      <Text type="largeBold">{localizeString('recents.customerSupportModalProofOfDelivery')}</Text>
      <ImagePopOut
        imageURL={imageURL}
        triggerImageWidth={Math.round(scale(340))}
        triggerImageHeight={Math.round(scale(140))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.xSmall } });
