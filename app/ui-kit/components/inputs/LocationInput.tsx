import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/inputs/RoundedInput';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';

type Props = Omit<PlatformTextInputProps, 'onPress'> & {
  /** Called by the cross that empties the search. */
  onPress?: () => void;
};

/** The search field for restaurants. */
export function LocationInput({ onPress, ...props }: Props) {
  return (
    <RoundedInputContainer>
      <RoundedInputText accessibilityLabel={props.placeholder} {...props} />
      <Icon
        name="close"
        colorName="darkGray"
        accessibilityLabel={localizeString('accessibility.clear')}
        onPress={onPress}
      />
    </RoundedInputContainer>
  );
}
