import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/Button';
import { Icon } from '#/ui-kit/components/Icon';
import { View } from '#/ui-kit/components/layout/View';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/RoundedInput';
import { Text } from '#/ui-kit/components/Text';
import type { PlatformTextInputProps } from '#/ui-kit/components/TextInputField';

export type FindARestaurantInputProps = Omit<PlatformTextInputProps, 'onChange'> & {
  title: string;
  onChange: (text: string) => void;
  onLocationPress: () => void;
  buttonText: string;
  onSubmit: () => void;
};

/** A search for restaurants by place: typed, or where the customer is. */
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
      <RoundedInputContainer my={3}>
        <Icon name="location" size={18} colorName="secondary" />
        <RoundedInputText
          accessibilityLabel={title}
          onChangeText={onChange}
          {...fieldProps}
          pl={2}
        />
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
