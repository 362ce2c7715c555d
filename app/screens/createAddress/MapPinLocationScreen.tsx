import { useNavigation } from '@react-navigation/native';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useIsKeyboardOpen } from '#/core/device/useIsKeyboardOpen';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { PinMap } from '#/ordering/addresses/PinMap';
import { useCreateAddress } from '#/ordering/CreateAddressProvider';
import { pointOf } from '#/restaurants/addresses/addressGeocode';
import { useMapPinLocation } from '#/screens/createAddress/useMapPinLocation';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CustomTextInput } from '#/ui-kit/components/inputs/CustomTextInput';
import { DistanceTooFarModal } from '#/ui-kit/components/modals/DistanceTooFarModal';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  map: 'MapPinScreen:Map',
  nameInput: 'MapPinScreen:NameInput',
  submitButton: 'MapPinScreen:SubmitButton',
} as const;

/** Sets the front door of a new address on a map, and names the address. */
export function MapPinLocationScreen() {
  const { navigate } = useNavigation();
  const isKeyboardOpen = useIsKeyboardOpen();
  const { location, setLocation, setAddressName, setMetadata } = useCreateAddress();
  const {
    map,
    found,
    onRegionChange,
    onConfirmLocation,
    addressName,
    setAddressName: setName,
    nameError,
    showModal,
    closeModal,
  } = useMapPinLocation(location);

  async function save() {
    const pin = await onConfirmLocation();
    if (!pin || !addressName) return;
    setLocation(pin);
    setAddressName(addressName);
    setMetadata({ isBilling: true, isDelivery: true });
    navigate(ScreenNames.saveAddressModal, {
      button_CTA_CMS_key: 'saveAddress.successOrderButtonText',
    });
  }

  return (
    <KeyboardAvoidingViewComponent style={styles.screen}>
      {pointOf(found) ? (
        <PinMap
          ref={map}
          start={found}
          zoomGestures="none"
          onPress={Keyboard.dismiss}
          onRegionChange={onRegionChange}
          style={[styles.map, !isKeyboardOpen && styles.mapInUse]}
          testID={testIds.map}
        />
      ) : null}
      <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.panel}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.panel}
          contentContainerStyle={styles.content}
        >
          <Text type="title" accessibilityRole="header">
            {localizeString('mapPinScreen.title')}
          </Text>
          <Text type="medium">{localizeString('mapPinScreen.description')}</Text>
          <View>
            <CustomTextInput
              label={localizeString('mapPinScreen.addressNameLabel')}
              placeholder={localizeString('mapPinScreen.addressNamePlaceholder')}
              onChangeText={setName}
              aria-invalid={nameError !== undefined}
              testID={testIds.nameInput}
            />
            <FormFieldError errorText={nameError} />
          </View>
          <Button
            text={localizeString('mapPinScreen.submitButtonText')}
            disabled={addressName === undefined}
            onPress={() => void save()}
            testID={testIds.submitButton}
          />
        </ScrollView>
      </SafeAreaView>
      <DistanceTooFarModal displayModal={showModal} closeModal={closeModal} />
    </KeyboardAvoidingViewComponent>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ivory },
  map: { flex: 1 },
  // Leaves room for the pin on a low screen. While the customer types, the panel needs it.
  mapInUse: { minHeight: 120 },
  panel: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.small, padding: spacing.medium },
});
