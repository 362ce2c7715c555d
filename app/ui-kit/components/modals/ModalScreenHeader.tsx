import { StyleSheet, View, type ViewStyle } from 'react-native';

import { closeDisc, ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export type ModalScreenHeaderProps = {
  title?: string;
  onClose?: () => void;
  titleLineHeight?: number | string;
  titleJustifyContent?: ViewStyle['justifyContent'];
  smallerCloseIcon?: boolean;
  testID?: string;
};

export const testIds = {
  modalHeaderCloseIconTestId: 'ModalHeader:CloseIcon',
  title: 'ModalScreenHeader:title',
} as const;

/** A modal's title, and the close button in the corner of its box. */
export function ModalScreenHeader({
  title,
  onClose,
  titleLineHeight,
  titleJustifyContent,
  smallerCloseIcon = false,
  testID,
}: ModalScreenHeaderProps) {
  return (
    <>
      <View style={[styles.row, { justifyContent: titleJustifyContent }]} testID={testID}>
        {title ? (
          <Text
            type="title"
            accessibilityRole="header"
            aria-level={1}
            lineHeight={titleLineHeight}
            style={styles.title}
            testID={testIds.title}
          >
            {title}
          </Text>
        ) : null}
      </View>
      {onClose ? (
        <ClosePressable
          onPress={onClose}
          style={[styles.close, smallerCloseIcon && closeDisc]}
          testID={testIds.modalHeaderCloseIconTestId}
        >
          {smallerCloseIcon ? (
            <Icon name="modalSmallClose" colorName="primary" size={12} />
          ) : (
            <Icon name="modalClose" colorName="primary" size={40} />
          )}
        </ClosePressable>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  title: { flexShrink: 1, paddingTop: spacing.xLarge, paddingBottom: spacing.medium },
  close: { position: 'absolute', top: 13, right: 13, zIndex: 10 },
});
