import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  icon: IconName;
  iconSize?: number;
  iconColor?: AnyColorName;
  /** Texts, which may need several lines. */
  children: ReactNode;
  testID?: string;
};

/** One thing to know about a restaurant or an order: a glyph and its words. */
export function IconLine({ icon, iconSize = 20, iconColor, children, testID }: Props) {
  return (
    <View style={styles.line} testID={testID}>
      <View style={styles.icon}>
        <Icon name={icon} size={iconSize} colorName={iconColor} />
      </View>
      <View style={styles.texts}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  // As high as the first line of the words, and as wide on lines that stand below one another.
  icon: { minWidth: 20, minHeight: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1 },
});
