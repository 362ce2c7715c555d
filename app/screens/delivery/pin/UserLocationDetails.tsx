import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { PinMap } from '#/ordering/addresses/PinMap';
import { useAlert } from '#/providers/AlertProvider';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { DeliveryEvents } from '#/screens/delivery/DeliveryEvents';
import { DeliveryHeader } from '#/screens/delivery/DeliveryHeader';
import { usePinLimit } from '#/screens/delivery/pin/usePinLimit';
import { DistanceTooFarModal } from '#/ui-kit/components/modals/DistanceTooFarModal';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  userLocationDetailsMap: 'UserLocationDetails:MapView',
  userLocationDetailsButton: 'UserLocationDetails:ConfirmButton',
  userLocationDetailsCircle: 'UserLocationDetails:Circle',
} as const;

/** Sets the door that the delivery goes to, and finds who delivers there. */
export const UserLocationDetails = () => (
  <DeliveryEvents>
    <DeliveryPin />
  </DeliveryEvents>
);

function DeliveryPin() {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const { trackEvent } = useEventTracker();
  const { displayNoInternetAlert } = useAlert();
  const { minZoom, maxZoom, circleObject } = useConfig().vexaDeliveryMapObject;
  const {
    userGeoLocation,
    setUserGeoLocation,
    selectedCustomerAddress,
    addressSearchRef,
    searchForAddress,
    fetchStores,
    isFetchingStores,
  } = useFindDeliveryAddressAndStore();
  const [start] = useState(userGeoLocation);
  const isConfirmed = useRef(false);
  const { map, limit, accept, isTooFar, closeWarning, onReady, onRegionChange } = usePinLimit();

  async function onConfirmLocation() {
    trackEvent(events.buttonClick, {
      actionName: actions.mapPinAddressActions.confirmUserLocation,
    });
    await trackEvent(events.confirmDeliveryLocation);
    // Asks the map now, as it may still be moving. Without a map, the address has to do.
    const pin = (await map.current?.getCenter()) ?? userGeoLocation;
    if (!selectedCustomerAddress || !accept(pin)) return;

    const outcome = await fetchStores(selectedCustomerAddress, pin);
    if (outcome === 'failed') displayNoInternetAlert();
    if (outcome !== 'answered') return;
    // Only now, as `usePinLimit` measures from `userGeoLocation` until the pin is confirmed.
    setUserGeoLocation(pin);
    isConfirmed.current = true;
    if (navigation.isFocused()) navigation.goBack();
  }

  const leave = useEffectEvent(() => {
    if (isConfirmed.current) return;
    // Empties the search, and drops the results that are still on their way.
    addressSearchRef?.clear();
    void searchForAddress('', '');
  });
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);

  function goBack() {
    // The button reports an event of its own, too.
    trackEvent(events.back_button);
    if (navigation.canGoBack()) navigation.goBack();
  }

  return (
    <SafeAreaView style={styles.screen}>
      <DeliveryHeader
        title={localizeString('userLocationDetails.buildingEntrance')}
        onBackPress={goBack}
      />
      <PinMap
        ref={map}
        start={start}
        minZoom={minZoom}
        maxZoom={maxZoom}
        zoomGestures="aroundCenter"
        circle={{
          ...start,
          radius: limit,
          fillColor: circleObject.fillColor,
          strokeColor: circleObject.strokeColor,
          strokeWidth: circleObject.strokeWeight,
          testID: testIds.userLocationDetailsCircle,
        }}
        onReady={onReady}
        onRegionChange={onRegionChange}
        style={{ height: height * 0.51 }}
        testID={testIds.userLocationDetailsMap}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Text type="title" accessibilityRole="header">
          {localizeString('userLocationDetails.buildingEntrance')}
        </Text>
        <Text type="medium">{localizeString('userLocationDetails.highlightCorrectAddress')}</Text>
        <FormButton
          text={localizeString('userLocationDetails.confirmLocation')}
          onPress={onConfirmLocation}
          isValid
          isLoading={isFetchingStores}
          isDisabled={isFetchingStores || !selectedCustomerAddress}
          testID={testIds.userLocationDetailsButton}
        />
      </ScrollView>
      <DistanceTooFarModal displayModal={isTooFar} closeModal={closeWarning} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ivory },
  content: { gap: spacing.small, padding: spacing.medium },
});
