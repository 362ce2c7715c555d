import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/inputs/RoundedInput';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { View } from '#/ui-kit/components/layout/View';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export type FindARestaurantInputProps = Omit<PlatformTextInputProps, 'onChange'> & {
  title: string;
  onChange: (text: string) => void;
  onLocationPress: () => void;
  buttonText: string;
  onSubmit: () => void;
};

/** A search for restaurants near a typed place or near the customer. */
export function FindARestaurantInput({
  title,
  onChange,
  onLocationPress,
  buttonText,
  onSubmit,
  ...fieldProps
}: FindARestaurantInputProps) {
  return (
    <View width="100%">
      <Text type="smallTitle">{title}</Text>
      <RoundedInputContainer style={styles.field}>
        <Icon name="location" size={18} colorName="secondary" />
        <RoundedInputText accessibilityLabel={title} onChangeText={onChange} {...fieldProps} />
        <Icon
          name="myLocation"
          size={18}
          colorName="primary"
          accessibilityLabel={localizeString('findARestaurant.useMyLocation')}
          onPress={onLocationPress}
        />
      </RoundedInputContainer>
      <Button type="secondary" text={buttonText} onPress={onSubmit} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginVertical: spacing.medium },
});
