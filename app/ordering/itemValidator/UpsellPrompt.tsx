import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { displayPrice } from '#/core/utils/displayPrice';
import {
  getProductImagePath,
  productImageAspectRatio,
  productImageWidth,
} from '#/core/utils/images';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Modal } from '#/ui-kit/components/modals/Modal';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';

export type UpsellPromptData = {
  productImage?: string;
  title: string;
  priceDifference: string;
  cancelText: string;
  onButtonPress: () => void;
  onDeclineButtonPress: () => void;
  /** Called once the prompt has left the screen. */
  onModalHide: () => void;
};

type Props = {
  upsellPromptData?: UpsellPromptData;
  isUpsellPromptVisible: boolean;
};

export const upsellsPromptUpgradeButton = 'UpsellPrompt:UpgradeButton';
export const upsellsPromptDeclineButton = 'UpsellPrompt:DeclineButton';

/** Offers the larger meal in place of the one pressed. It stays mounted while it is hidden. */
export function UpsellPrompt({ upsellPromptData, isUpsellPromptVisible }: Props) {
  if (!upsellPromptData) return null;

  const { productImage = '', title, priceDifference, cancelText, onModalHide } = upsellPromptData;
  return (
    <Modal isVisible={isUpsellPromptVisible} onModalHide={onModalHide} accessibilityLabel={title}>
      <View style={styles.picture}>
        <ProductImage
          path={getProductImagePath(productImage)}
          width={productImageWidth * 0.78}
          height={productImageWidth / productImageAspectRatio}
          hasBorder={false}
        />
      </View>
      <Text type="title" textAlign="center">
        {`${title}?`.toUpperCase()}
      </Text>
      <Button
        text={`${localizeString('orderMenuScreen.upsells.upgradeFor')} ${displayPrice(priceDifference)}`}
        onPress={upsellPromptData.onButtonPress}
        testID={upsellsPromptUpgradeButton}
      />
      <Button
        type="transparent"
        text={cancelText}
        onPress={upsellPromptData.onDeclineButtonPress}
        testID={upsellsPromptDeclineButton}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center' } });
