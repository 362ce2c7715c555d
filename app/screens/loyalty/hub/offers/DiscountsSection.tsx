import { StyleSheet, View } from 'react-native';

import { getDiscountTranslationName } from '#/discounts/discountNames';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountType } from '#/discounts/discountTypes';
import { useQrModalContext } from '#/providers/QrModalProvider';
import { DiscountBanner } from '#/ui-kit/components/cards/DiscountBanner';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const BLDCOLOR = '#486CEC';

const barColors: Partial<Record<DiscountType, string>> = {
  STUDENT: colors.brown,
  BLUELIGHT: BLDCOLOR,
};

/** The discounts that the member holds, each of which leads to the code for the counter. */
export function DiscountsSection() {
  const { discountInstances } = useDiscounts();
  const { showQrCode } = useQrModalContext();
  if (discountInstances.length === 0) return null;
  return (
    <View style={styles.banners}>
      {discountInstances.map(({ discountType }) => (
        <DiscountBanner
          key={discountType}
          title={getDiscountTranslationName(discountType)}
          height={93}
          dividerColor={barColors[discountType] ?? colors.secondary}
          onPress={showQrCode}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  banners: { gap: spacing.small, paddingTop: spacing.large, paddingHorizontal: 19 },
});
