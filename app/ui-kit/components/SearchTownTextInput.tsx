import { colors } from '../theme/theme';
import { RoundedSearchTownContainer, RoundedSearchTownInputText } from './RoundedInput';
import type { PlatformTextInputProps } from './TextInputField';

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
