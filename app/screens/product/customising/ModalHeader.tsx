import { StyleSheet, View } from 'react-native';

import { ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { headerText: string; onPressClose?: () => void; centerTitle?: boolean };

/** The title of a modal in one line with the way to close it. */
export function ModalHeader({ headerText, onPressClose, centerTitle = false }: Props) {
  return (
    <View style={[styles.row, centerTitle && styles.centred]}>
      <Text type="subtitle" fontSize="20px" accessibilityRole="header" style={styles.title}>
        {headerText}
      </Text>
      {onPressClose ? (
        <ClosePressable onPress={onPressClose}>
          <Icon name="modalClose" colorName="inactiveGray" size={30} />
        </ClosePressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.medium,
    marginBottom: spacing.medium,
  },
  centred: { justifyContent: 'center' },
  title: { flexShrink: 1 },
});
