import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { addItemToBasket } from '#/basket/basketOperations';
import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useMediaQuery } from '#/core/device/useMediaQuery';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useMenuItem } from '#/menu/product/useMenuItem';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';
import { TouchedButton } from '#/screens/checkout/bag/TouchedButton';
import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useMaxPictureHeight } from '#/ui-kit/theme/useMaxPictureHeight';

export const bagChargeYesButton = 'BagCharge:BagYesButton';
export const bagChargeNoButton = 'BagCharge:BagNoButton';

/** Asks whether an order to take away needs a bag, which costs something. */
export function BagChargeScreen() {
  const { dispatch } = useNavigation();
  const { isSmallScreen } = useMediaQuery();
  const maxPictureHeight = useMaxPictureHeight();
  const { bagTaxPosItemIds } = useConfig();
  const displayPrice = useDisplayPrice();
  const bag = useActiveMenuItems()?.find(({ posItemId }) =>
    bagTaxPosItemIds.includes(Number(posItemId)),
  );
  const { convertToBasketItem } = useMenuItem({ posItemId: bag?.posItemId });
  const hasAnswered = useRef(false);

  // Returns to an open checkout, else replaces this screen: going back then leads to the basket.
  function goOn() {
    if (hasAnswered.current) return;
    hasAnswered.current = true;
    dispatch(StackActions.popTo(ScreenNames.collectCheckout));
  }

  function takeBag() {
    const line = convertToBasketItem();
    if (hasAnswered.current || !line) return;
    addItemToBasket(line.menuItem, line.config);
    goOn();
  }

  const hasNoBags = !bag;
  const skipQuestion = useEffectEvent(goOn);
  useEffect(() => {
    if (hasNoBags) skipQuestion();
  }, [hasNoBags]);

  const pictureSize = Math.min(isSmallScreen ? 180 : 300, maxPictureHeight);
  return (
    <ScreenArea style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <PlatformImage
          alt=""
          source={images.bag}
          contentFit="contain"
          style={{ width: pictureSize, height: pictureSize }}
        />
        <Text type="title" accessibilityRole="header" textAlign="center">
          {localizeString('basket.needBag')}
        </Text>
        <Text type="small" textAlign="center">
          {localizeString('basket.bagDescription', { fee: displayPrice(bag?.price) })}
        </Text>
        <TouchedButton
          text={localizeString('basket.bagYes')}
          onPress={takeBag}
          testID={bagChargeYesButton}
        />
        <TouchedButton
          text={localizeString('basket.bagNo')}
          onPress={goOn}
          testID={bagChargeNoButton}
        />
      </ScrollView>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.medium,
    padding: spacing.large,
  },
});
