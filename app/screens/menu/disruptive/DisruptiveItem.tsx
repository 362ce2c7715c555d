import { StyleSheet, View } from 'react-native';

import { HighlightBanner } from '#/screens/menu/disruptive/HighlightBanner';
import { MenuItemBadge } from '#/screens/menu/disruptive/MenuItemBadge';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  description?: string;
  /** Ready to show. */
  price: string;
  /** A whole address. */
  productImage?: string;
  /** "Available Today - 11:00 to 14:00" */
  availableTime: string;
  highlightLabel: string;
  /** Whether it isn't sold now. */
  disabled?: boolean;
  isLastChild?: boolean;
  onPress: () => void;
};

export const testIds = {
  container: 'DisruptiveItem:Container',
  name: 'DisruptiveItem:Name',
  description: 'DisruptiveItem:Description',
  image: 'DisruptiveItem:Image',
  timing: 'DisruptiveItem:Timing',
  timingRange: 'DisruptiveItem:Timing:Range',
  price: 'DisruptiveItem:Price',
  highlight: 'DisruptiveItem:Highlight',
} as const;

/** A disruptive item as a row of the menu. */
export function DisruptiveItem({
  name,
  description,
  price,
  productImage,
  availableTime,
  highlightLabel,
  disabled = false,
  isLastChild = false,
  onPress,
}: Props) {
  const [day, ...range] = availableTime.split('-');
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.item, !isLastChild && !disabled && styles.ruled, disabled && styles.disabled]}
      testID={testIds.container}
    >
      {disabled ? (
        <HighlightBanner testID={testIds.highlight}>{highlightLabel}</HighlightBanner>
      ) : null}
      <View style={styles.row}>
        <ProductImage path={productImage} width={120} height={124} testID={testIds.image} />
        <View style={styles.texts}>
          {disabled ? null : <MenuItemBadge color="brown">{highlightLabel}</MenuItemBadge>}
          <Text type="subtitle" testID={testIds.name}>
            {name}
          </Text>
          {description ? (
            <Text type="small" testID={testIds.description}>
              {description}
            </Text>
          ) : null}
          <Text type="subtitle" textTransform="none" testID={testIds.price}>
            {price}
          </Text>
          {availableTime ? (
            <View>
              <Text type="smallSemi" numberOfLines={1} testID={testIds.timing}>
                {day.trim()}
              </Text>
              <Text type="small" numberOfLines={2} testID={testIds.timingRange}>
                {range.join('-').trim()}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { width: '100%', backgroundColor: colors.white },
  ruled: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  disabled: { borderWidth: 1, borderColor: colors.brown, opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 4, paddingVertical: spacing.xSmall, paddingHorizontal: spacing.large },
});
