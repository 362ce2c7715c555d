import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { RoundedInputContainer, RoundedInputText } from '#/ui-kit/components/inputs/RoundedInput';

type Props = {
  placeholder: string;
  searchText: string;
  onTextChanged: (text: string) => void;
  autoFocus?: boolean;
  style?: ViewStyle;
  testID: string;
  /** Stands at the end of the field. */
  children?: ReactNode;
};

/** Where the customer types what to find on the menu. */
export function MenuSearchField({
  placeholder,
  searchText,
  onTextChanged,
  autoFocus,
  style,
  testID,
  children,
}: Props) {
  return (
    <RoundedInputContainer style={style}>
      <Icon name="search" size={16} />
      <RoundedInputText
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        autoFocus={autoFocus}
        returnKeyType="search"
        value={searchText}
        onChangeText={onTextChanged}
        testID={testID}
      />
      {children}
    </RoundedInputContainer>
  );
}
