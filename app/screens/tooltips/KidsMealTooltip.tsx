import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DateUtils } from '#/core/time/DateUtils';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { BuyXGetYKidsMealContents: 'View:BuyXGetYKidsMealContents' } as const;

/** The day on which the promotion ends. It stays put while the tooltip is open. */
function useEndDate(): string {
  const { matchDiscountRules } = useDiscountRules();
  const [endDate, setEndDate] = useState<string>();
  if (endDate) return endDate;

  const rule = matchDiscountRules({ ruleName: 'KIDSMEAL' });
  if (!rule) return 'Unknown';
  const found = DateUtils.getEndOfDayUtcFormat(rule.expiryDate * 1000);
  setEndDate(found);
  return found;
}

/** Tells how long the kids-meal promotion runs and how to make use of it. */
export function KidsMealTooltip() {
  const endDate = useEndDate();
  return (
    <View style={styles.sections} testID={testIds.BuyXGetYKidsMealContents}>
      <TooltipSection
        title={localizeString('tooltipModal.subheading1_KIDSMEAL')}
        description={localizeString('tooltipModal.description1_KIDSMEAL', { endDate })}
      />
      <TooltipSection
        title={localizeString('tooltipModal.subheading2_KIDSMEAL')}
        description={localizeString('tooltipModal.description2_KIDSMEAL', { endDate })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: spacing.large } });
