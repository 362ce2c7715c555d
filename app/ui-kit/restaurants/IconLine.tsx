import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  icon: IconName;
  iconSize?: number;
  iconColor?: AnyColorName;
  /** The texts, which may wrap. */
  children: ReactNode;
  testID?: string;
};

/** A detail of a restaurant or order: an icon and a text. */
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
  // As high as the first line of text. The common width aligns the texts of several lines.
  icon: { minWidth: 20, minHeight: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1 },
});
