import {
  RoundedSearchTownContainer,
  RoundedSearchTownInputText,
} from '#/ui-kit/components/inputs/RoundedInput';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { colors } from '#/ui-kit/theme/theme';

/** A large search field for a town. */
export function SearchTownTextInput(props: PlatformTextInputProps) {
  return (
    <RoundedSearchTownContainer>
      <RoundedSearchTownInputText
        accessibilityLabel={props.placeholder}
        {...props}
        placeholderTextColor={colors.black}
      />
    </RoundedSearchTownContainer>
  );
}
