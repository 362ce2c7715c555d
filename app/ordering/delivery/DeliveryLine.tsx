import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  icon: IconName;
  /** In bold in front of the text. */
  label?: string;
  /** Marks something that blocks the order. */
  isProblem?: boolean;
  /** Gives the line a button, which says "Change" unless `changeText` does otherwise. */
  onChange?: () => void;
  changeText?: string;
  /** The button's label for screen readers. */
  changeLabel?: string;
  changeTestID?: string;
  children: ReactNode;
};

/** One thing to know about a delivery, and the way to change it. */
export function DeliveryLine({
  icon,
  label,
  isProblem = false,
  onChange,
  changeText = localizeString('deliveryAddress.changeButton'),
  changeLabel,
  changeTestID,
  children,
}: Props) {
  const color = isProblem ? 'error' : undefined;
  return (
    <View style={styles.line}>
      <View style={styles.words}>
        <IconLine icon={icon} iconSize={14} iconColor={color}>
          <Text type="medium" color={color}>
            {label ? <Text type="mediumBold">{`${label}  `}</Text> : null}
            {children}
          </Text>
        </IconLine>
      </View>
      {onChange ? (
        <ChangeButton
          label={changeText}
          accessibilityLabel={changeLabel}
          onPress={onChange}
          testID={changeTestID}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xSmall },
  words: { flex: 1 },
});
