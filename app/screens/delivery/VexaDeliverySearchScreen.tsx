import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { VexaDeliveryModal } from '#/ordering/delivery/VexaDeliveryModal';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { restoreOrderDestination } from '#/restaurants/addresses/orderDestination';
import { DISPLAY_SAVED_ADDRESS_THRESHOLD } from '#/restaurants/addresses/slices/addressSearchSlice';
import { RecentAddress } from '#/screens/delivery/addresses/RecentAddress';
import { SavedAddress } from '#/screens/delivery/addresses/SavedAddress';
import { AddressField } from '#/screens/delivery/AddressField';
import { DeliveryEvents } from '#/screens/delivery/DeliveryEvents';
import { DeliveryHeader } from '#/screens/delivery/DeliveryHeader';
import { CannotDeliverCard } from '#/screens/delivery/restaurants/CannotDeliverCard';
import { isStoreAvailableForDelivery } from '#/screens/delivery/restaurants/isStoreAvailableForDelivery';
import { ShowRestaurantAvailableList } from '#/screens/delivery/restaurants/ShowRestaurantAvailableList';
import { useRestaurantChoice } from '#/screens/delivery/restaurants/useRestaurantChoice';
import { useAddressChoice } from '#/screens/delivery/useAddressChoice';
import { useChangeToPickup } from '#/screens/delivery/useChangeToPickup';
import { usePreselectedAddress } from '#/screens/delivery/usePreselectedAddress';
import { useRestoreSearch } from '#/screens/delivery/useRestoreSearch';
import { VexaDeliveryFooter } from '#/screens/delivery/VexaDeliveryFooter';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import type { AutocompleteController } from '#/ui-kit/components/inputs/AutocompleteDropdownWrapper';
import { DoubleTapShield } from '#/ui-kit/components/layout/DoubleTapShield';
import { KeyboardCloser } from '#/ui-kit/forms/KeyboardCloser';
import { colors, spacing } from '#/ui-kit/theme/theme';
import { useIsLowWindow } from '#/ui-kit/theme/useIsLowWindow';

export const testIds = {
  backgroundView: 'VexaDeliverySearchScreen:Background',
  restaurantsLoader: 'VexaDeliverySearchScreen:RestaurantsLoader',
} as const;

/** Where a delivery begins: the address, then who delivers there. */
export const VexaDeliverySearchScreen = (props: ScreenProps<ScreenNames.deliveryAddress>) => (
  <DeliveryEvents>
    <DeliverySearch {...props} />
  </DeliveryEvents>
);

function DeliverySearch({ route }: ScreenProps<ScreenNames.deliveryAddress>) {
  const { addressId, type, id } = route.params ?? {};
  const { trackEvent } = useEventTracker();
  const { enableRecentAddresses, allowAddressBook, enableRestaurantCardDeliveryToAddress } =
    useConfig();
  const { closestStores, isLoadingRestaurants, addressQuery, selectedCustomerAddress } =
    useFindRestaurantStore();
  const isKeyboardOpen = useIsKeyboardOpen();
  const isLow = useIsLowWindow();
  const field = useRef<AutocompleteController>(null);

  const choice = useAddressChoice(field);
  const onSelectRestaurant = useRestaurantChoice(type && id && `delivery/menu/${type}/${id}`);
  const { changeToPickup, isAsking, stopAsking } = useChangeToPickup();
  useRestoreSearch(field);
  usePreselectedAddress(addressId, choice);

  const isSearching = isLoadingRestaurants || choice.isLocating;
  const availableRestaurants = closestStores?.filter(isStoreAvailableForDelivery) ?? null;
  const cannotDeliver = availableRestaurants?.length === 0 && selectedCustomerAddress !== null;

  // The pin screen empties the field when the customer comes back without a pin.
  useEffect(() => {
    const { setAddressSearchRef } = useFindRestaurantStore.getState();
    setAddressSearchRef(field.current);
    return () => setAddressSearchRef(null);
  }, []);

  // A layout effect, as the next screen reads at once where the order goes.
  useLayoutEffect(() => restoreOrderDestination, []);

  useEffect(() => {
    if (type !== 'product' || !id) return;
    const { setGoToProduct } = useFindRestaurantStore.getState();
    setGoToProduct({ posItemId: id });
    return () => setGoToProduct(null);
  }, [type, id]);

  const trackError = useEffectEvent(() =>
    trackEvent(events.deliveryError, {
      form_error_messages: localizeString('deliveryAddress.headerUnavailable'),
      form_status: 'form Error',
    }),
  );
  useEffect(() => {
    if (cannotDeliver) trackError();
  }, [cannotDeliver, selectedCustomerAddress]);

  function onChangeToPickup() {
    trackEvent(events.buttonClick, {
      actionName: actions.searchAndResultVexaDeliveryActions.changeToCollect,
    });
    trackEvent(events.changeToCollectOption);
    void changeToPickup();
  }

  const changeToPickUpText = localizeString('deliveryAddress.changeToPickUpButton');
  const footer = (
    <VexaDeliveryFooter
      changeToPickUpButtonText={changeToPickUpText}
      onChangeToPickUp={onChangeToPickup}
      disableChangeToPickText={!cannotDeliver}
      isKeyboardVisible={isKeyboardOpen === true}
    />
  );
  return (
    <SafeAreaView style={styles.screen}>
      <KeyboardCloser style={styles.screen} testID={testIds.backgroundView}>
        <DeliveryHeader title={localizeString('deliveryAddress.header')} />
        <AddressField
          ref={field}
          onFocus={choice.searchAgain}
          onSearch={choice.search}
          onSelect={choice.selectSuggestion}
          isKeyboardHidden={isKeyboardOpen === false}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {addressQuery.length < DISPLAY_SAVED_ADDRESS_THRESHOLD && !isSearching ? (
            <>
              {enableRecentAddresses ? (
                <RecentAddress onSelectAddress={choice.selectRecent} />
              ) : null}
              {allowAddressBook ? <SavedAddress onSelectAddress={choice.selectSaved} /> : null}
            </>
          ) : null}
          {isSearching ? (
            <View style={styles.loader} testID={testIds.restaurantsLoader}>
              <Spinner size={70} colorName="success" />
            </View>
          ) : (
            <ShowRestaurantAvailableList
              deliveryAddress={selectedCustomerAddress?.summaryline}
              closestStores={availableRestaurants}
              onSelectRestaurant={onSelectRestaurant}
              enableDeliveryToAddress={enableRestaurantCardDeliveryToAddress}
            />
          )}
          {cannotDeliver || !choice.isLocatable ? (
            <CannotDeliverCard
              title={localizeString('deliveryAddress.headerUnavailable')}
              subtitle={localizeString(
                choice.isLocatable
                  ? 'deliveryAddress.notAvailableText'
                  : 'deliveryAddress.troubleLocatingAddress',
              )}
              buttonText={changeToPickUpText}
              onChangeToPickup={onChangeToPickup}
              searchedText={addressQuery}
            />
          ) : null}
          {isLow ? footer : null}
          <DoubleTapShield key={String(isSearching)} />
        </ScrollView>
        {isLow ? null : footer}
      </KeyboardCloser>
      {isAsking ? (
        <VexaDeliveryModal
          errorType="clearBasket"
          changeRestaurantAddress={false}
          onCloseModal={stopAsking}
        />
      ) : null}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ivory },
  content: { gap: spacing.medium, padding: spacing.medium },
  loader: { alignItems: 'center', paddingTop: 48 },
});
