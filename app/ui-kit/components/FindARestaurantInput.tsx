import { localizeString } from '#/core/texts/localizeString';

import { Button } from './Button';
import { Icon } from './Icon';
import { View } from './layout/View';
import { RoundedInputContainer, RoundedInputText } from './RoundedInput';
import { Text } from './Text';
import type { PlatformTextInputProps } from './TextInputField';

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
