import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { colors } from '#/ui-kit/theme/theme';

type Props = { icon?: IconProps['name']; children?: ReactNode };

/** The row of a meal's component. */
export function MealComponent({ icon, children }: Props) {
  return (
    <View style={styles.row}>
      {icon ? (
        <View style={styles.icon}>
          <Icon name={icon} size={35} />
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 2,
    borderBottomColor: colors.lightGray,
  },
  icon: { position: 'absolute', top: 30, left: 15, zIndex: 1 },
});
