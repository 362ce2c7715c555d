import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useBasket } from '#/basket/useBasket';
import { useBasketValidity } from '#/basket/useBasketValidity';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useAnnouncement } from '#/core/device/useAnnouncement';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { useOrderModeDeepLink } from '#/ordering/links/useOrderModeDeepLink';
import { useServiceTypeDeepLink } from '#/ordering/links/useServiceTypeDeepLink';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { OrderTotal } from '#/ordering/orderTotal/OrderTotal';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { ServiceTypeCard } from '#/ordering/restaurant/ServiceTypeCard';
import { isDelivery } from '#/orderState/orderTypes';
import { useRestaurantInfo } from '#/restaurants/useRestaurantInfo';
import { BasketDeliveryDetails } from '#/screens/basket/BasketDeliveryDetails';
import { CheckoutButton } from '#/screens/basket/CheckoutButton';
import { CrossSellSection } from '#/screens/basket/crossSell/CrossSellSection';
import { Discount } from '#/screens/basket/discounts/Discount';
import { MissingDiscounts } from '#/screens/basket/discounts/MissingDiscounts';
import { BasketLines } from '#/screens/basket/lines/BasketLines';
import { NoItems } from '#/screens/basket/NoItems';
import { useBasketScroll } from '#/screens/basket/useBasketScroll';
import { useGoToCheckout } from '#/screens/basket/useGoToCheckout';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

/** What the customer is about to order, and the way to the checkout. */
export function BasketScreen({ route }: ScreenProps<ScreenNames.basket>) {
  const linkStatus = useOrderModeDeepLink(route);
  useServiceTypeDeepLink(route, linkStatus);
  const goBack = useGoBack();
  const { isMobileOrderingAvailable, enableBasketCrossSell, enableDiscountsInApp } = useConfig();
  const { isRestaurantAvailable } = useRestaurantInfo();
  const { isMissing: areDiscountsMissing } = useDiscounts();
  const { trackEvent } = useEventTracker();
  const basket = useBasket();
  const { valid: isValid } = useBasketValidity('basket');
  const { serviceType, basketValidationErrors, promotionValidationErrors } = basket;
  const { _currencyTotal } = useOrderTotal();
  const { scrollViewRef, contentRef, onScroll, scrollTo, holdInPlace } = useBasketScroll();
  const crossSell = useRef<View>(null);
  const holdCrossSell = () => holdInPlace(crossSell.current);
  const discounts = useRef<View>(null);
  const warnings = useRef<View>(null);

  const { goToCheckout, isAskingRestaurant } = useGoToCheckout({
    validateTimes: basket.validateDisruptiveBasketItems,
    onInvalid: () => scrollTo(warnings.current),
    onRefused: () => scrollTo(discounts.current ?? warnings.current),
  });

  useAnnouncement(promotionValidationErrors.at(0));

  const lines = basket.getItemsForDisplay();
  const isForMemberDiscount = enableDiscountsInApp && !isDelivery(serviceType);
  const showWarnings = !isValid || basketValidationErrors.length > 0;
  const isChecking = basket.isBasketValidating || isAskingRestaurant;
  const isAvailable = isMobileOrderingAvailable && isRestaurantAvailable;

  function addMoreItems() {
    goBack();
    trackEvent(events.addMoreItems);
  }

  return (
    <View style={styles.screen}>
      <ScrollView ref={scrollViewRef} onScroll={onScroll} scrollEventThrottle={16}>
        <View ref={contentRef} style={styles.content}>
          <Text type="title" accessibilityRole="header">
            {localizeString(
              isDelivery(serviceType) ? 'basket.yourDeliveryOrder' : 'basket.yourOrder',
            )}
          </Text>
          {lines.length > 0 ? (
            <>
              <BasketLines lines={lines} />
              {enableBasketCrossSell || !isDelivery(serviceType) ? <Divider /> : null}
              {enableBasketCrossSell ? (
                <View ref={crossSell}>
                  <CrossSellSection onAdd={holdCrossSell} />
                </View>
              ) : (
                <>
                  <TrackedButton
                    name={actions.basket.addMoreItems}
                    useLegacyTracking
                    type="tertiary"
                    size="small"
                    backgroundColor="transparent"
                    text={localizeString('basket.addMoreItems')}
                    onPress={addMoreItems}
                    testID="Basket:AddMoreItemsButton"
                  />
                  <Divider />
                </>
              )}
              {isForMemberDiscount || areDiscountsMissing ? (
                <>
                  <View ref={discounts}>
                    {isForMemberDiscount ? <Discount /> : <MissingDiscounts />}
                  </View>
                  <Divider />
                </>
              ) : null}
              <View ref={warnings} style={styles.warningsAndTotal}>
                <BasketWarnings phase="basket" showWarnings={showWarnings} />
                {promotionValidationErrors.length > 0 ? (
                  <View role="alert">
                    <ErrorItem message={promotionValidationErrors[0]} iconSize={24} />
                  </View>
                ) : null}
                <View style={styles.total}>
                  <OrderTotal />
                </View>
              </View>
              <Divider />
            </>
          ) : (
            <NoItems onBackPress={goBack} />
          )}
          {isDelivery(serviceType) ? (
            <BasketDeliveryDetails />
          ) : (
            <>
              <ServiceTypeCard changeLabel={localizeString('basket.change')} isBasket />
              <BasketRestaurantCard changeLabel={localizeString('basket.change')} />
            </>
          )}
        </View>
      </ScrollView>
      {lines.length > 0 ? (
        <CheckoutButton
          itemCount={basket.getItemCount()}
          total={_currencyTotal}
          isAvailable={isAvailable}
          isValid={isValid}
          isDisabled={!isAvailable || isChecking}
          isValidating={isChecking}
          onPress={() => void goToCheckout()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  // The floating button must not hide the end.
  content: { gap: spacing.medium, padding: spacing.medium, paddingBottom: 100 },
  warningsAndTotal: { gap: spacing.medium },
  // `OrderTotal` has side margins of its own.
  total: { marginHorizontal: -spacing.medium },
});
