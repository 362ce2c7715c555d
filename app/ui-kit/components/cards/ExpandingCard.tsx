import { useState, type ReactNode } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { withCardStyle } from '#/ui-kit/components/layout/Card';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  header?: ReactNode;
  /** Shown while the card is closed. */
  collapsed?: ReactNode;
  /** Shown while the card is open. */
  children?: ReactNode;
  /** Shown under a divider at the end of the open card. */
  orderHelpFooter?: ReactNode;
  footer?: ReactNode;
  initialExpanded?: boolean;
  /** Keeps the card open or closed. */
  lock?: boolean;
  /** How long opening and closing take, in milliseconds. */
  speed?: number;
  iconSize?: number;
  showCollapsedContentWhenExpanded?: boolean;
  showShadow?: boolean;
  accessible?: boolean;
  testID?: string;
  /** Called with whether the card was open before the press. */
  onCardPress?: (wasExpanded: boolean) => void;
  onCardExpand?: () => void;
  onCardCollapse?: () => void;
};

export const testIds = {
  reorderExpandAndCollapseIcon: 'ExpandingCard:Icon',
} as const;

/** A card that opens and closes with a press anywhere on it. */
export function ExpandingCard({
  header,
  collapsed,
  children,
  orderHelpFooter,
  footer,
  initialExpanded = false,
  lock = false,
  speed = 400,
  iconSize = 40,
  showCollapsedContentWhenExpanded = false,
  showShadow = false,
  // An accessible card would hide the buttons inside it from screen readers.
  accessible = false,
  testID,
  onCardPress,
  onCardExpand,
  onCardCollapse,
}: Props) {
  const [isExpanded, setIsExpanded] = useState(initialExpanded);

  function toggle() {
    LayoutAnimation.configureNext(LayoutAnimation.create(speed, 'easeInEaseOut', 'opacity'));
    if (isExpanded) onCardCollapse?.();
    else onCardExpand?.();
    setIsExpanded(!isExpanded);
    onCardPress?.(isExpanded);
  }

  return (
    <Pressable
      {...withCardStyle({ showShadow, style: [styles.card, lock && styles.locked] })}
      accessible={accessible}
      onPress={lock ? undefined : toggle}
      tabIndex={-1}
      testID={testID}
    >
      <View style={styles.content}>
        <View style={styles.top}>
          <View style={styles.header}>{header}</View>
          {lock ? null : (
            // The button is for keyboards and screen readers; touch works anywhere on the card.
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={localizeString('accessibility.details')}
              aria-expanded={isExpanded}
              onPress={toggle}
            >
              <Icon
                name={isExpanded ? 'collapse' : 'expand'}
                colorName={isExpanded ? 'slightlyDarkGray' : 'primary'}
                size={iconSize}
                testID={testIds.reorderExpandAndCollapseIcon}
              />
            </Pressable>
          )}
        </View>
        {!isExpanded || showCollapsedContentWhenExpanded ? collapsed : null}
        {isExpanded ? (
          <>
            {children}
            <Divider style={styles.divider} />
            {orderHelpFooter}
          </>
        ) : null}
        {footer ? <View>{footer}</View> : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 4 },
  locked: { cursor: 'auto' },
  content: { alignSelf: 'stretch', overflow: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-end' },
  divider: { marginVertical: spacing.medium },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
