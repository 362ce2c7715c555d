import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import type { MenuProduct } from '#/menu/menuTypes';
import type { MenuLevel } from '#/menu/product/BasketItemConfig';
import { useMenuItem } from '#/menu/product/useMenuItem';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { isDelivery } from '#/orderState/orderTypes';
import { AddToBasketButton } from '#/screens/product/AddToBasketButton';
import { ChangeModal } from '#/screens/product/customising/ChangeModal';
import { CustomiseModal } from '#/screens/product/customising/CustomiseModal';
import { MealComponents } from '#/screens/product/customising/MealComponents';
import { SingleCustomisation } from '#/screens/product/customising/SingleCustomisation';
import { DrsInfo } from '#/screens/product/DrsInfo';
import { MealSizes } from '#/screens/product/MealSizes';
import { ProductIntro } from '#/screens/product/ProductIntro';
import { UpsellsBottomDrawer } from '#/screens/product/upsells/UpsellsBottomDrawer';
import { useUpsellsForProduct } from '#/screens/product/upsells/useUpsellsForProduct';
import { useAddUpdateToBasket } from '#/screens/product/useAddUpdateToBasket';
import { useClearLinkOnLeave } from '#/screens/product/useClearLinkOnLeave';
import { useMissingProduct } from '#/screens/product/useMissingProduct';
import { useNutritionDocument } from '#/screens/product/useNutritionDocument';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { Quantity } from '#/ui-kit/menu/Quantity';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** One product with its choices, and the button that puts it into the basket. */
export function ProductPage({ params }: { params: ProductRouteParams }) {
  const { isOffer = false, isReward = false, permutedCategoryId, basketItemKey } = params;
  const { navigate, setOptions } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { isCaloriesAvailable, isGoLargeEnabled, hideMealSizeSelectorInVexaDelivery } = useConfig();
  const { serviceType } = useOrderTypeAdapter();
  const restaurant = useActiveRestaurantAdapter();
  const { matchDiscountRules } = useDiscountRules();
  const disruptiveItems = useDisruptiveItems();

  const model = useMenuItem(params, params.quantity, basketItemKey, params.validations);
  const { product, price, selectedLevel, levels, lostChoices } = model;
  const hasSizes = levels.size > 1;
  const productId = product?.productId ?? 0;

  const addUpdateToBasket = useAddUpdateToBasket(params, model);
  const findUpsellsAt = useUpsellsForProduct(params);
  const [upsells, setUpsells] = useState<MenuProduct[]>([]);
  const [isOfferingUpsells, setIsOfferingUpsells] = useState(false);
  const openNutritionDocument = useNutritionDocument();
  useClearLinkOnLeave();
  useMissingProduct(model);

  const title = localizeString(
    product?.hasModifiers ? 'ProductScreen.header' : 'ProductScreen.headerNotCustomizable',
  );
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);

  const trackSizes = useEffectEvent(() =>
    trackEvent(events.viewMealSize, { actionName: actions.product.viewMealSize }),
  );
  useEffect(() => {
    if (hasSizes) trackSizes();
  }, [hasSizes]);

  // The basket takes it as long, too.
  const isSoldNow =
    !disruptiveItems.isItemDisruptive(productId) ||
    disruptiveItems.getDVItemStatusForOrdering(productId).isItemWithinGracePeriod;

  const lostNotice =
    lostChoices.length > 0
      ? localizeString('ProductScreen.lostChoices', { choices: lostChoices.join(', ') })
      : undefined;
  const timeNotice =
    disruptiveItems.isEnabled && !isSoldNow && disruptiveItems.getAvailableTimeString(productId);
  const notice = [timeNotice, lostNotice].filter(Boolean).join('\n') || undefined;
  useAnnouncement(notice);
  // A new notice closes the upsells, which would cover it: the customer has to read it first.
  const [noticeBefore, setNoticeBefore] = useState(notice);
  if (notice !== noticeBefore) {
    setNoticeBefore(notice);
    setIsOfferingUpsells(false);
  }

  if (!product) return null;

  const categoryId = product._source.categoryId ?? permutedCategoryId;
  const kidsMealRule =
    categoryId === undefined
      ? undefined
      : matchDiscountRules({
          ruleName: 'KIDSMEAL',
          categoryId,
          restaurantId: restaurant?.refid,
          posItemId: product.posItemId,
        });

  function chooseSize(level: MenuLevel, label: string) {
    model.setSelectedLevel(level);
    trackEvent(events.selectMealSize, { actionName: label });
    trackEvent(events.selectMealSize, { meal_size: label });
  }

  function trackQuantity(action: 'quantity_up' | 'quantity_down') {
    trackEvent(action);
    trackEvent(events.changeItemQuantity, { action });
  }

  function swap(componentKey: string, type: string) {
    trackEvent(events.swapProduct);
    model.onChangePress(componentKey, type);
  }

  function customise(groupKey: string, type: string) {
    trackEvent(events.customiseClick);
    model.onCustomisePress(groupKey, type);
  }

  function pressAdd() {
    // Found once: while the customer chooses, the list may get shorter, but never longer.
    const found = findUpsellsAt(Date.now());
    if (found.length === 0) return addUpdateToBasket();
    setUpsells(found);
    setIsOfferingUpsells(true);
  }

  const hidesSizes = hideMealSizeSelectorInVexaDelivery && isDelivery(serviceType);
  const isPlain = !product.hasComponents && !product.hasModifiers && product.levels.size === 0;
  return (
    <View style={styles.page}>
      {/* Doesn't scroll away, as it may concern an allergy. */}
      {notice ? (
        <View role="alert" style={styles.notice}>
          <ErrorItem message={notice} />
        </View>
      ) : null}
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <ProductIntro
          product={product}
          nutritionText={isCaloriesAvailable ? model.getTotalNutritionText(true) : undefined}
          onNutritionPress={openNutritionDocument}
          kidsMealRule={kidsMealRule}
          onKidsMealPress={() => navigate(ScreenNames.toolTipModal, { tooltipType: 'KIDSMEAL' })}
        />
        {hasSizes && !hidesSizes ? (
          <MealSizes
            levels={levels}
            selectedLevel={selectedLevel}
            extraPriceForLarge={isGoLargeEnabled ? Number(model.extraPriceForLarge) : 0}
            onSelect={chooseSize}
          />
        ) : null}
        {disruptiveItems.hasLimitedCustomisation(productId) ? (
          <Text type="medium" style={styles.section}>
            {localizeString('ProductScreen.limitedCustomisation')}
          </Text>
        ) : null}
        {product.hasComponents ? (
          <MealComponents model={model} onSwapPress={swap} onCustomisePress={customise} />
        ) : null}
        {product.hasModifiers && !product.hasComponents ? (
          <SingleCustomisation model={model} onCustomisePress={customise} />
        ) : null}
        {isPlain ? <Divider style={styles.divider} /> : null}
        {isOffer || isReward ? null : (
          <View style={styles.section}>
            <Quantity
              isMobile
              title={localizeString('ProductScreen.quantity')}
              name={product.name}
              value={model.quantity}
              max={disruptiveItems.getDVMaxQuantity(productId)}
              onValueChange={model.setQuantity}
              onPressIncrease={() => trackQuantity(events.quantityUp)}
              onPressDecrease={() => trackQuantity(events.quantityDown)}
            />
          </View>
        )}
        {product.hasComponents ? null : (
          <View style={styles.deposit}>
            <DrsInfo objectKey={product.objectKey} />
          </View>
        )}
        <View style={styles.end} />
      </ScrollView>
      <AddToBasketButton
        price={price}
        isFreeForSale={isOffer || isReward}
        isEditing={basketItemKey !== undefined}
        isSoldNow={isSoldNow}
        onPress={pressAdd}
      />
      <ChangeModal
        activeComponent={model.activeComponent}
        onPressConfirm={model.updateSelectedComponent}
        onPressClose={model.clearActiveComponent}
      />
      <CustomiseModal
        modifier={model.activeModifiers}
        onPressConfirm={model.updateSelectedModifiers}
        onPressClose={model.clearActiveModifiers}
      />
      <UpsellsBottomDrawer
        upsells={upsells}
        findUpsellsAt={findUpsellsAt}
        isVisible={isOfferingUpsells}
        onClose={() => setIsOfferingUpsells(false)}
        onAddUpdateToBasket={addUpdateToBasket}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.backgroundColor },
  notice: { padding: spacing.medium },
  section: { marginHorizontal: spacing.medium, marginVertical: spacing.medium },
  divider: { marginHorizontal: spacing.medium },
  deposit: { marginHorizontal: spacing.medium },
  // The button floats over the page and must not cover the last of it.
  end: { height: 100 },
});
