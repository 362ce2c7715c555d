import { StyleSheet, View } from 'react-native';

import { HighlightBanner } from '#/screens/menu/disruptive/HighlightBanner';
import { MenuItemBadge } from '#/screens/menu/disruptive/MenuItemBadge';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { ProductImage } from '#/ui-kit/menu/ProductImage';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  /** A whole address. */
  productImage?: string;
  availableTime: string;
  highlightLabel: string;
  /** Whether it isn't sold now. */
  disabled?: boolean;
  onPress: () => void;
};

export const testIds = {
  container: 'SliderItem:Container',
  image: 'SliderItem:Image',
  name: 'SliderItem:Name',
  timings: 'SliderItem:timings',
  highlight: 'SliderItem:Highlight',
} as const;

/** A disruptive item as a card beside others. */
export function DisruptiveItemSlide({
  name,
  productImage,
  availableTime,
  highlightLabel,
  disabled = false,
  onPress,
}: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, disabled && styles.disabled]}
      testID={testIds.container}
    >
      {disabled ? (
        <HighlightBanner testID={testIds.highlight}>{highlightLabel}</HighlightBanner>
      ) : null}
      <ProductImage path={productImage} width={240} height={160} testID={testIds.image} />
      <View style={styles.texts}>
        {disabled ? null : <MenuItemBadge color="brown">{highlightLabel}</MenuItemBadge>}
        <Text type="subtitle" testID={testIds.name}>
          {name}
        </Text>
        <Text type="small" numberOfLines={1} testID={testIds.timings}>
          {availableTime}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: 240, backgroundColor: colors.white },
  disabled: { opacity: 0.5 },
  texts: { gap: 4, padding: spacing.xSmall },
});
