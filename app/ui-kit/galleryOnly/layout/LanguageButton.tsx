import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type Props = Omit<PressableProps, 'children'> & {
  language?: string;
  size?: number;
  title?: string;
  selected?: boolean;
  textColor?: AnyColorName;
};

const languageCodeToCountry = new Map<string, IconName>([
  ['fr-FR', 'france'],
  ['de-DE', 'germany'],
  ['it-IT', 'italy'],
  ['es-ES', 'spain'],
  ['ro-RO', 'romania'],
  ['zh-CN', 'china'],
  ['pl-PL', 'poland'],
  ['cy-GB', 'wales'],
]);

/** A language to choose, as a round flag with its name. */
export function LanguageButton({
  language = 'en-GB',
  size = 68,
  title,
  selected = false,
  textColor = 'black',
  style,
  ...pressableProps
}: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title ?? language}
      aria-selected={selected}
      {...pressableProps}
      style={[styles.button, style]}
    >
      <View style={[styles.flag, { width: size, height: size, borderRadius: size / 2 }]}>
        <Icon name={languageCodeToCountry.get(language) ?? 'unitedKingdom'} size="100%" />
      </View>
      {title ? (
        <Text
          type="medium"
          color={textColor}
          fontWeight={selected ? 'bold' : 'normal'}
          lineHeight="18px"
          textAlign="center"
          style={styles.title}
        >
          {title}
        </Text>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { margin: 'auto', overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 10 },
  flag: { borderWidth: 3, borderColor: 'transparent' },
});
