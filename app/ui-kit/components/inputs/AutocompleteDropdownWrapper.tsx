import { useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { CustomTextInput } from '#/ui-kit/components/inputs/CustomTextInput';
import { SuggestionList, type Suggestion } from '#/ui-kit/components/inputs/SuggestionList';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { keepsFieldFocused } from '#/ui-kit/components/layout/browserKeys';

export type AutocompleteController = {
  /** Shows a text without looking it up. */
  setText: (text: string) => void;
  open: () => void;
  close: () => void;
  clear: () => void;
};

type Props<Item extends Suggestion> = Omit<PlatformTextInputProps, 'ref' | 'value'> & {
  ref?: Ref<AutocompleteController>;
  items: Item[];
  /** Called when typing pauses. */
  onChangeText: (text: string) => void;
  onSelectItem: (item: Item) => void;
  renderItem: (item: Item) => ReactNode;
  suggestionsListMaxHeight: number;
  /** Shows in the list while there are no items. */
  emptyResultText?: string;
  closeOnBlur?: boolean;
  /** Called by the cross that empties the field; without it there is no cross. */
  onClearIconPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export const testIds = {
  clearIcon: 'AutocompleteDropdownWrapper:ClearIconComponent',
} as const;

const PAUSE = 600;
const FIELD_HEIGHT = 50;

/**
 * A text field whose list of suggestions covers what is below it. The parent must reach down to the
 * end of the list, as Android doesn't scroll a list outside of its parent.
 */
export function AutocompleteDropdownWrapper<Item extends Suggestion>({
  ref,
  items,
  onChangeText,
  onSelectItem,
  renderItem,
  suggestionsListMaxHeight,
  emptyResultText,
  closeOnBlur = true,
  onClearIconPress,
  onFocus,
  onBlur,
  style,
  containerStyle,
  ...field
}: Props<Item>) {
  const listId = useId();
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const [markedId, setMarkedId] = useState<string>();
  const lookup = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The text to look up when the search key is pressed; empty if the app has set the text. */
  const typedText = useRef('');

  const isShown = isOpen && (items.length > 0 || Boolean(emptyResultText));
  const marked = items.findIndex(({ id }) => id === markedId);

  /** Replaces the text, and cancels the look-up of the old one. */
  function replaceText(newText: string) {
    clearTimeout(lookup.current);
    typedText.current = '';
    setText(newText);
  }

  function type(newText: string) {
    replaceText(newText);
    setIsOpen(true);
    typedText.current = newText;
    lookup.current = setTimeout(() => onChangeText(newText), PAUSE);
  }

  function select(item: Item) {
    clearTimeout(lookup.current);
    typedText.current = '';
    setIsOpen(false);
    setMarkedId(undefined);
    onSelectItem(item);
  }

  useEffect(() => () => clearTimeout(lookup.current), []);
  useImperativeHandle(ref, () => ({
    setText: replaceText,
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    clear: () => replaceText(''),
  }));

  /** Handles the keyboard in a browser; phones' keyboards have none of these keys. */
  function pressKey(key: string): boolean {
    if (!isShown) return false;
    if (key === 'Escape') setIsOpen(false);
    else if (key === 'ArrowDown') setMarkedId(items[(marked + 1) % items.length]?.id);
    else if (key === 'ArrowUp') setMarkedId(items.at(Math.max(marked, 0) - 1)?.id);
    else if (key === 'Enter' && marked >= 0) select(items[marked]);
    else return false;
    return true;
  }

  const combobox = Platform.OS === 'web' && {
    role: 'combobox' as const,
    'aria-autocomplete': 'list',
    'aria-expanded': isShown,
    'aria-controls': listId,
    'aria-activedescendant': marked >= 0 ? `${listId}${markedId}` : undefined,
  };

  return (
    <View
      style={[
        styles.frame,
        containerStyle,
        isShown && {
          height: FIELD_HEIGHT + suggestionsListMaxHeight,
          marginBottom: -suggestionsListMaxHeight,
        },
      ]}
    >
      <CustomTextInput
        accessibilityLabel={field.placeholder}
        autoCorrect={false}
        autoCapitalize="none"
        {...field}
        {...combobox}
        value={text}
        onChangeText={type}
        onKeyPress={(event) => {
          if (Platform.OS === 'web' && pressKey(event.nativeEvent.key)) event.preventDefault();
        }}
        returnKeyType="search"
        onSubmitEditing={() => {
          clearTimeout(lookup.current);
          if (typedText.current) onChangeText(typedText.current);
        }}
        onFocus={(event) => {
          setIsOpen(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          if (closeOnBlur) setIsOpen(false);
          onBlur?.(event);
        }}
        style={[onClearIconPress && styles.besideCross, style]}
      />
      {onClearIconPress && text ? (
        <View style={styles.cross} {...keepsFieldFocused}>
          <Icon
            name="close"
            colorName="darkGray"
            accessibilityLabel={localizeString('accessibility.clear')}
            onPress={() => {
              replaceText('');
              onClearIconPress();
            }}
            testID={testIds.clearIcon}
          />
        </View>
      ) : null}
      {isShown ? (
        <SuggestionList
          id={listId}
          items={items}
          markedId={markedId}
          renderItem={renderItem}
          onPress={select}
          emptyResultText={emptyResultText}
          maxHeight={suggestionsListMaxHeight}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { zIndex: 1, elevation: 1, pointerEvents: 'box-none' },
  besideCross: { paddingRight: 48 },
  cross: {
    position: 'absolute',
    top: 0,
    right: 12,
    height: FIELD_HEIGHT,
    justifyContent: 'center',
  },
});
