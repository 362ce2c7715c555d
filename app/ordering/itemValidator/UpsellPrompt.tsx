import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { getProductImagePath, productImageAspectRatio } from '#/core/assets/images';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { PromptModal } from '#/ordering/itemValidator/PromptModal';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

export type UpsellPromptData = {
  productImage?: string;
  title: string;
  priceDifference: string;
  cancelText: string;
  onButtonPress: () => void;
  onDeclineButtonPress: () => void;
  /** Closes it without an answer. */
  onLinkOpen: () => void;
  onModalHide: () => void;
};

type Props = {
  /** Nothing before the first upgrade on offer. */
  upsellPromptData?: UpsellPromptData;
  isUpsellPromptVisible: boolean;
};

export const upsellsPromptUpgradeButton = 'UpsellPrompt:UpgradeButton';
export const upsellsPromptDeclineButton = 'UpsellPrompt:DeclineButton';

/** Offers an upgrade of the product that was pressed; only an answer closes it. */
export function UpsellPrompt({ upsellPromptData, isUpsellPromptVisible }: Props) {
  const { trackEvent, trackButtonClick } = useEventTracker();
  const displayPrice = useDisplayPrice();
  const maxWidth = useMaxPictureHeight() * productImageAspectRatio;
  if (!upsellPromptData) return null;

  const { productImage, priceDifference, cancelText, onLinkOpen, onModalHide } = upsellPromptData;
  const question = `${upsellPromptData.title}?`;
  const upgradeFor = localizeString('orderMenuScreen.upsells.upgradeFor');

  function upgrade() {
    upsellPromptData?.onButtonPress();
    trackEvent(events.upgradeMeal);
    trackButtonClick(actions.upsellsPromptActions.upgrade);
  }

  function decline() {
    upsellPromptData?.onDeclineButtonPress();
    trackEvent(events.upgradeNoThanks);
    trackButtonClick(actions.upsellsPromptActions.noThanks);
  }

  return (
    <PromptModal
      isVisible={isUpsellPromptVisible}
      onLinkOpen={onLinkOpen}
      onModalHide={onModalHide}
      accessibilityLabel={question}
    >
      {productImage ? (
        <PlatformImage
          alt=""
          source={getProductImagePath(productImage)}
          style={[styles.picture, { maxWidth }]}
        />
      ) : null}
      <Text type="title" textAlign="center" accessibilityRole="header">
        {question.toUpperCase()}
      </Text>
      <Button
        text={`${upgradeFor} ${displayPrice(priceDifference)}`}
        onPress={upgrade}
        testID={upsellsPromptUpgradeButton}
      />
      <Button
        type="transparent"
        text={cancelText}
        onPress={decline}
        testID={upsellsPromptDeclineButton}
      />
    </PromptModal>
  );
}

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: '100%',
    aspectRatio: productImageAspectRatio,
    borderRadius: borderRadius.xs,
  },
});
