import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { useAddressName } from '#/ordering/addresses/useAddressName';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { addressLine: string; onSavePress: (addressName: string) => void };

export const testIds = {
  addressLine: 'SaveAddressSection:AddressLine',
  addressNameInput: 'SaveAddressSection:AddressNameInput',
  saveButton: 'SaveAddressSection:SaveButton',
} as const;

/** Asks for the name under which an address is saved. */
export function SaveAddressSection({ addressLine, onSavePress }: Props) {
  const { text, setText, name, errorText } = useAddressName();
  return (
    <View style={styles.section}>
      <Text type="titleSmall">{localizeString('saveAddress.saveModalTitle')}</Text>
      <Text type="small">{localizeString('saveAddress.saveModalDescription')}</Text>
      <View style={styles.address}>
        <Icon name="location" size={24} colorName="secondary" />
        <Text
          type="mediumBold"
          numberOfLines={2}
          style={styles.shrinking}
          testID={testIds.addressLine}
        >
          {addressLine}
        </Text>
      </View>
      <TextInput
        label={localizeString('saveAddress.saveModalInputLabel')}
        placeholder={localizeString('saveAddress.saveModalInputPlaceholder')}
        value={text}
        onChangeText={setText}
        error={errorText !== undefined}
        feedbackMessage={errorText}
        testID={testIds.addressNameInput}
      />
      <Button
        text={localizeString('saveAddress.saveModalButtonText')}
        disabled={name === undefined}
        onPress={() => name && onSavePress(name)}
        testID={testIds.saveButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.small },
  address: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  shrinking: { flexShrink: 1 },
});
