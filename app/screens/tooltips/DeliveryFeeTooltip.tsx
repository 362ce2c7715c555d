import { StyleSheet, View } from 'react-native';

import { FeeType } from '#/basket/totals/feeTypes';
import { FreeDeliveryTooltipSection } from '#/screens/tooltips/FreeDeliveryTooltipSection';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';
import { useToolTipData } from '#/screens/tooltips/useToolTipData';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  deliveryTooltip: 'View:deliveryTooltip',
  deliverySection: 'View:deliverySection',
} as const;

/** Explains the delivery fee and how to get around it. */
export function DeliveryFeeTooltip() {
  const { toolTipInputs } = useToolTipData();
  return (
    <View style={styles.sections} testID={testIds.deliveryTooltip}>
      <TooltipSection
        description={toolTipInputs[FeeType.DeliveryFee].message}
        testID={testIds.deliverySection}
      />
      <FreeDeliveryTooltipSection />
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: spacing.large } });
