import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = { addressLine: string; onSavePress: (addressName: string) => void };

export const testIds = {
  addressLine: 'SaveAddressSection:AddressLine',
  addressNameInput: 'SaveAddressSection:AddressNameInput',
  saveButton: 'SaveAddressSection:SaveButton',
} as const;

/** Asks for the name under which an address is saved. */
export function SaveAddressSection({ addressLine, onSavePress }: Props) {
  const { addressNameMinLength, addressNameMaxLength } = useConfig();
  const [text, setText] = useState('');
  const name = text.trim();
  const isValid = name.length >= addressNameMinLength && name.length <= addressNameMaxLength;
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
        testID={testIds.addressNameInput}
      />
      <Button
        text={localizeString('saveAddress.saveModalButtonText')}
        disabled={!isValid}
        onPress={() => onSavePress(name)}
        testID={testIds.saveButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinking: { flexShrink: 1 },
});
