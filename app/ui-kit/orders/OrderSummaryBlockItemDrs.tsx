import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';

export const testIds = { OrderSummaryBlockItemDrs: 'OrderSummaryBlockItemDrs' } as const;

/** The deposit for the bottles and cans of a line. */
export function OrderSummaryBlockItemDrs({ item }: { item: Pick<SummaryBlockItem, 'drs'> }) {
  const displayPrice = useDisplayPrice();
  const total = Number(item.drs?.total);
  if (!total) return null;
  return (
    <Text type="small" testID={testIds.OrderSummaryBlockItemDrs}>
      {localizeString('drs.nameAndValue', { value: displayPrice(total) })}
    </Text>
  );
}
