import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { CheckIcons } from '#/ui-kit/components/choices/CheckIcons';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { toNativeLength } from '#/ui-kit/theme/lengths';
import { colors } from '#/ui-kit/theme/theme';

type Props = Omit<PressableProps, 'children' | 'onPress' | 'style' | 'width' | 'height'> & {
  /** A number of pixels, or a text such as "auto". */
  width?: number | string | null;
  height?: number | string | null;
  innerPadding?: number;
  /** Whether the card can be selected; the parent holds which card is. */
  isSelectable?: boolean;
  isSelected?: boolean;
  /** Called with the new selection; also with false when the card can't be selected. */
  onTogglePress?: (isSelected: boolean) => void;
  /** Shows an empty mark on a card that isn't selected. */
  showCheckBorder?: boolean;
  showCheckIcons?: boolean;
  checkIconPosition?: 'left' | 'right';
  iconPositionTop?: number;
  showBoxShadow?: boolean;
  /** A colour value, not a theme name. */
  borderColor?: string;
  borderWidth?: number;
  footer?: ReactNode;
  hasFooterSeparator?: boolean;
  children?: ReactNode;
};

export function getDimensionWithUnit(value: unknown): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? `${value}px` : '0px';
}

/** A white card, which can also be one of several to choose from. */
export function CardElement({
  width = 300,
  height = '100%',
  innerPadding = 10,
  isSelectable = false,
  isSelected = false,
  onTogglePress,
  showCheckBorder = false,
  showCheckIcons = true,
  checkIconPosition = 'left',
  iconPositionTop,
  showBoxShadow = true,
  borderColor = colors.white,
  borderWidth = 3,
  footer,
  hasFooterSeparator = false,
  children,
  ...pressableProps
}: Props) {
  const deselect = useEffectEvent(() => onTogglePress?.(false));
  useEffect(() => {
    if (!isSelectable) deselect();
  }, [isSelectable]);

  // A card that can't be selected has no role, as screen readers would miss the buttons inside it.
  const behaviour = isSelectable
    ? ({ accessibilityRole: 'radio', 'aria-checked': isSelected, ...spaceBarPresses } as const)
    : ({ accessible: false, tabIndex: -1 } as const);

  return (
    <Pressable {...behaviour} {...pressableProps} onPress={() => onTogglePress?.(!isSelected)}>
      {isSelectable && showCheckIcons ? (
        <CheckIcons
          isSelected={isSelected}
          showBorder={showCheckBorder}
          position={checkIconPosition}
          top={iconPositionTop}
        />
      ) : null}
      <View
        style={[
          styles.body,
          isSelectable && styles.selectable,
          showBoxShadow && styles.shadow,
          {
            width: toNativeLength(getDimensionWithUnit(width)),
            height: toNativeLength(getDimensionWithUnit(height)),
            padding: innerPadding,
            borderWidth,
            borderColor: isSelectable && isSelected ? colors.primary : borderColor,
          },
        ]}
      >
        <View style={styles.content}>{children}</View>
        <View style={[styles.footer, { paddingHorizontal: innerPadding || 20 }]}>
          {hasFooterSeparator ? <View style={styles.separator} /> : null}
          {footer}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 100,
    backgroundColor: colors.white,
    borderRadius: 8,
    cursor: 'auto',
    ...Platform.select({ web: { transitionDuration: '0.2s' } }),
  },
  selectable: { cursor: 'pointer' },
  shadow: { boxShadow: '0px 4px 8px #ccc' },
  content: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto', width: '100%' },
  footer: { width: '100%' },
  separator: { height: 2, marginBottom: 13, backgroundColor: colors.lightGray },
});
