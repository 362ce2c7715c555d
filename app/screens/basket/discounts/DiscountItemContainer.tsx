import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { localizeString } from '#/core/texts/localizeString';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';
import { DEFAULT_ANMATED_SCROLL_DURATION } from '#/ui-kit/useAnimatedScroll';

type Props = {
  icon: Pick<IconProps, 'name' | 'colorName' | 'width'>;
  title: string;
  /** Says more about the discount. */
  children: ReactNode;
  onRemovePress: () => void;
  /** Lights up red once, when the basket has scrolled here. */
  animate?: boolean;
  testID?: string;
};

export const testIds = {
  container: 'View:DiscountItemContainer',
  removeDiscount: 'Pressable:RemoveDiscount',
} as const;

export const FADE_IN_TIME = 1500;
export const FADE_OUT_TIME = 500;

const plain = { borderColor: colors.lighterGray2, backgroundColor: colors.white };
const lit = { borderColor: colors.error, backgroundColor: colors.slightlyDarkError };
const duration = FADE_IN_TIME + FADE_OUT_TIME;

/** The card of a discount in the basket. */
export function DiscountItemContainer({
  icon,
  title,
  children,
  onRemovePress,
  animate = false,
  testID = testIds.container,
}: Props) {
  return (
    <Animated.View style={[styles.card, animate && flash]} testID={testID}>
      <Icon {...icon} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text type="subtitle" style={styles.title}>
            {title}
          </Text>
          <BaseLink
            linkText={localizeString('discountBasket.ctaRemoveFromOrder')}
            textColor={colors.error}
            onPress={onRemovePress}
            testID={testIds.removeDiscount}
          />
        </View>
        <Text type="medium">{children}</Text>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...plain,
    flexDirection: 'row',
    gap: spacing.small,
    padding: spacing.medium,
    borderWidth: 1,
    borderRadius: borderRadius.small,
  },
  texts: { flex: 1, gap: 4 },
  heading: { flexDirection: 'row', gap: spacing.xSmall },
  title: { flex: 1 },
});

const flash = {
  animationName: { from: plain, [`${(100 * FADE_IN_TIME) / duration}%`]: lit, to: plain },
  animationDuration: duration,
  animationDelay: DEFAULT_ANMATED_SCROLL_DURATION,
} as const;
