import { StyleSheet, TextInput, View, type ViewProps } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { colors, fonts } from '#/ui-kit/theme/theme';

export const NumberPadSizes = {
  normal: { width: 560, padding: 70, viewMB: 30, backButtonWidth: 270, backButtonHeight: 110 },
  medium: { width: 450, padding: 75, viewMB: 30, backButtonWidth: 220, backButtonHeight: 80 },
} as const;

type Size = keyof typeof NumberPadSizes;

type Props = ViewProps &
  SpaceProps & {
    enteredNumber?: string;
    /** Called with the new text after each press; the parent holds the text. */
    onChange: (enteredNumber: string) => void;
    maxNumbers?: number;
    size?: Size;
    inputFontSize?: number;
    padFontSize?: number;
    inputPlaceholder?: string;
  };

const digits = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'];

/** Digit keys below a display of the typed number, for large screens. */
export function NumberPad({
  enteredNumber = '',
  onChange,
  maxNumbers = 13,
  size = 'normal',
  inputFontSize = 35,
  padFontSize = 40,
  inputPlaceholder = '',
  style,
  ...frameProps
}: Props) {
  const [computed, rest] = splitStyleProps(frameProps, spaceRules);
  const { width, padding, viewMB } = NumberPadSizes[size];

  function append(digit: string) {
    const next = enteredNumber + digit;
    if (next.length <= maxNumbers) onChange(next);
  }

  function removeLast() {
    if (enteredNumber) onChange(enteredNumber.slice(0, -1));
  }

  return (
    <View {...rest} style={[styles.frame, { width, padding }, computed, style]}>
      <TextInput
        editable={false}
        value={enteredNumber}
        placeholder={inputPlaceholder}
        placeholderTextColor={colors.primary}
        style={[styles.display, { fontSize: inputFontSize, marginBottom: viewMB }]}
      />
      <View style={styles.keys}>
        {digits.map((digit) => (
          <View key={digit} style={digit !== '0' && { marginBottom: viewMB }}>
            <NumberButton digit={digit} size={size} fontSize={padFontSize} onPress={append} />
          </View>
        ))}
        <BackButton size={size} fontSize={padFontSize} onPress={removeLast} />
      </View>
    </View>
  );
}

type NumberButtonProps = {
  digit: string;
  size: Size;
  fontSize: number;
  onPress: (digit: string) => void;
};

function NumberButton({ digit, size, fontSize, onPress }: NumberButtonProps) {
  const side = size === 'normal' ? 110 : 80;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(digit)}
      style={[styles.key, { width: side, height: side }]}
      pressStyle={styles.heldKey}
    >
      <KeyLabel fontSize={fontSize}>{digit}</KeyLabel>
    </Pressable>
  );
}

type BackButtonProps = { size: Size; fontSize: number; onPress: () => void };

function BackButton({ size, fontSize, onPress }: BackButtonProps) {
  const { backButtonWidth, backButtonHeight } = NumberPadSizes[size];
  const place = size === 'normal' ? styles.normalBack : styles.mediumBack;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('messageCentre.delete')}
      onPress={onPress}
      style={{ width: size === 'normal' ? 260 : 190 }}
    >
      {({ pressed }) => (
        <View style={place}>
          <Icon
            name="backArrow"
            colorName={pressed ? 'gray' : 'white'}
            width={backButtonWidth}
            height={backButtonHeight}
          />
          <View style={[styles.backLabel, { right: size === 'normal' ? 90 : 55 }]}>
            <KeyLabel fontSize={fontSize}>X</KeyLabel>
          </View>
        </View>
      )}
    </Pressable>
  );
}

function KeyLabel({ fontSize, children }: { fontSize: number; children: string }) {
  return (
    <Text
      fontFamily={fonts.firaExtra}
      fontWeight="bold"
      fontSize={`${fontSize}px`}
      lineHeight={fontSize * 1.2}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  frame: {
    borderWidth: 1,
    borderColor: colors.gray,
    borderRadius: 8,
    backgroundColor: colors.ivory,
    boxShadow: '0px 4px 8px #cccccc',
  },
  display: {
    ...fontStyle(fonts.firaExtra, 'bold'),
    paddingTop: 25,
    paddingBottom: 25,
    borderWidth: 2,
    borderColor: colors.primary,
    borderRadius: 8,
    backgroundColor: colors.white,
    color: colors.primary,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  keys: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.primary,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  heldKey: { backgroundColor: colors.gray },
  normalBack: { height: 110, left: -7 },
  mediumBack: { height: 80, left: -15 },
  backLabel: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
});
