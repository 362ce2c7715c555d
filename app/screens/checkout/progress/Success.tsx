import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import type { CheckoutType } from '#/screens/checkout/progress/createSteps';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { type: CheckoutType };

const titles: Record<CheckoutType, string> = {
  collect: 'checkout.progressBarCompleted',
  delivery: 'checkoutVexaDelivery.progressBarCompleted',
};

/** The restaurant has the order. */
export function Success({ type }: Props) {
  const title = localizeString(titles[type]);
  useAnnouncement(title);
  return (
    <CenterContainer style={styles.column}>
      <Text type="title" textAlign="center" role="status">
        {title}
      </Text>
      <PlatformImage
        alt=""
        source={kitImages.rockHands}
        contentFit="contain"
        style={styles.picture}
      />
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: spacing.large },
  picture: { height: 130, aspectRatio: 1.2 },
});
