import { StyleSheet, View, type ViewStyle } from 'react-native';

import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { ButtonText, type ButtonTextProps } from '#/ui-kit/components/buttons/ButtonText';
import { colors } from '#/ui-kit/theme/theme';

type Place = { isFirst?: boolean; isLast?: boolean };

const cornerRadius = 8;

/** Rounds the outer corners of a row of tabs. */
export function getButtonTabBorder({ isFirst, isLast }: Place): ViewStyle {
  const left = isFirst ? cornerRadius : 0;
  const right = isLast && !isFirst ? cornerRadius : 0;
  return {
    borderTopLeftRadius: left,
    borderBottomLeftRadius: left,
    borderTopRightRadius: right,
    borderBottomRightRadius: right,
  };
}

/** The box of a tab; all tabs of a row are equally wide. */
export function TabButtonContainer({
  selected = false,
  isFirst,
  isLast,
  style,
  ...props
}: ButtonContainerProps & Place & { selected?: boolean }) {
  return (
    <ButtonContainer
      accessibilityRole="tab"
      aria-selected={selected}
      {...props}
      style={[
        styles.tab,
        selected && styles.selected,
        getButtonTabBorder({ isFirst, isLast }),
        style,
      ]}
    />
  );
}

export function TabButtonText({
  selected,
  style,
  ...props
}: ButtonTextProps & { selected?: boolean }) {
  const color = selected ? colors.white : colors.primary;
  return <ButtonText fontSize={22} {...props} style={[{ color }, style]} />;
}

/** The triangle below the selected tab, which points at the tab's content. */
export function TabTriangle() {
  return <View style={styles.triangle} />;
}

const styles = StyleSheet.create({
  tab: { flex: 1, minHeight: 70, backgroundColor: colors.ivory, borderColor: colors.transparent },
  selected: { backgroundColor: colors.primary, borderColor: colors.primary },
  triangle: {
    position: 'absolute',
    bottom: -20,
    alignSelf: 'center',
    borderLeftWidth: 30,
    borderRightWidth: 30,
    borderTopWidth: 20,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
    borderTopColor: colors.primary,
  },
});
